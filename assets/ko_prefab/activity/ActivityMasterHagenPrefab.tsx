/*
 * Builds a poster page with an info button on its banner and a go button in its foot. Both clicks
 * go to ActivityMasterHagenPrefab, which also gets refs to the banner and to the whole foot, so
 * text and button can be shown or hidden together.
 */
import { GoButton } from '#/assets/kit'
import { Banner, InfoButton, Page, PosterFoot } from '#/assets/kit/activities'
import { Node, on, prefab, ref } from '@/engine'
import { ActivityBanner } from '@/features/activities'
import { ActivityMasterHagenPrefab } from '@/features/activities/summer/ActivityMasterHagenPrefab'

export default prefab(() => {
  const [banner, foot] = [ref(ActivityBanner), ref(Node)]
  return (
    <Page name="ActivityMasterHagenPrefab">
      <ActivityMasterHagenPrefab banner={banner} bottomNode={foot} />
      <Banner ref={banner} shape="poster">
        <InfoButton onClick={on(ActivityMasterHagenPrefab, 'openDetail')} />
      </Banner>
      <PosterFoot ref={foot} text="summer_boss_hint">
        <GoButton
          name="go"
          text="summer_activity012"
          size="l"
          width={320}
          onClick={on(ActivityMasterHagenPrefab, 'goClick')}
        />
      </PosterFoot>
    </Page>
  )
})
