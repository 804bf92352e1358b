import { TextButton } from '#/assets/kit'
import { Banner, Page, PosterFoot } from '#/assets/kit/activities'
import { Label, on, prefab, ref } from '@/engine'
import { ActivityBanner } from '@/features/activities'
import { PrefabActivitySuperHero } from '@/features/events/banners/PrefabActivitySuperHero'

export default prefab(() => {
  const [banner, explanation] = [ref(ActivityBanner), ref(Label)]
  return (
    <Page name="prefabActivitySuperHero">
      <PrefabActivitySuperHero banner={banner} explanation={explanation} />
      <Banner ref={banner} shape="poster" />
      <PosterFoot textRef={explanation}>
        <TextButton
          name="go"
          text="activityhero_011"
          size="l"
          width={340}
          onClick={on(PrefabActivitySuperHero, 'onReceiveRewardClick')}
        />
      </PosterFoot>
    </Page>
  )
})
