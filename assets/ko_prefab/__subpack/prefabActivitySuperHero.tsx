import { Picture, TextButton } from '#/assets/kit'
import { Banner, Page } from '#/assets/kit/activities'
import { Below } from '#/assets/kit/events/below'
import { on, prefab, ref } from '@/engine'
import { ActivityBanner } from '@/features/activities'
import { PrefabActivitySuperHero } from '@/features/events/banners/PrefabActivitySuperHero'

export default prefab(() => {
  const banner = ref(ActivityBanner)
  return (
    <Page name="prefabActivitySuperHero">
      <PrefabActivitySuperHero banner={banner} />
      <Banner ref={banner} shape="poster" />
      <Below shape="poster">
        <Picture of="kit/rays" size={280} />
        <TextButton
          name="go"
          text="activityhero_011"
          size="l"
          width={340}
          onClick={on(PrefabActivitySuperHero, 'onReceiveRewardClick')}
        />
      </Below>
    </Page>
  )
})
