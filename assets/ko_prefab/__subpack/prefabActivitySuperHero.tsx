import { Picture, TextButton } from '#/assets/kit'
import { Banner, Page } from '#/assets/kit/activities'
import { Below } from '#/assets/kit/events/below'
import { on, prefab, ref } from '@/engine'
import { ActivityBanner } from '@/features/activities'
import { prefabActivitySuperHero as View } from '@/features/events/banners/prefabActivitySuperHero'

export default prefab(() => {
  const banner = ref(ActivityBanner)
  return (
    <Page name="prefabActivitySuperHero">
      <View banner={banner} />
      <Banner ref={banner} shape="poster" />
      <Below shape="poster">
        <Picture of="kit/rays" size={280} />
        <TextButton
          name="go"
          text="activityhero_011"
          size="l"
          width={340}
          onClick={on(View, 'onReceiveRewardClick')}
        />
      </Below>
    </Page>
  )
})
