/*
 * Shows a recharge offer as a poster banner with a multiplier mark and one button below. The
 * button calls GoRecharge on the component, which is otherwise given only the banner.
 */
import { Multiple, TextButton } from '#/assets/kit'
import { Banner, Page, PosterFoot } from '#/assets/kit/activities'
import { on, prefab, ref } from '@/engine'
import { ActivityBanner } from '@/features/activities'
import { ActivityDoubleRecharge } from '@/features/activities/recharge/ActivityDoubleRecharge'

export default prefab(() => {
  const banner = ref(ActivityBanner)
  // The multiplier is a child of the banner, so its x and y count from the banner and it moves
  // along with it.
  return (
    <Page name="prefabActivityRechargeDouble">
      <ActivityDoubleRecharge banner={banner} />
      <Banner ref={banner} shape="poster">
        <Multiple text="activity_twice" x={196} y={24} scale={1.3} />
      </Banner>
      <PosterFoot text="112114">
        <TextButton
          name="go"
          text="112110"
          size="l"
          width={320}
          onClick={on(ActivityDoubleRecharge, 'GoRecharge')}
        />
      </PosterFoot>
    </Page>
  )
})
