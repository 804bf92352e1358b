/*
 * Shows an activity as a poster with a text and two buttons at the foot. The component receives
 * the banner, the foot, the text and parts of both buttons, and handles their presses.
 */
import { TextButton } from '#/assets/kit'
import { Banner, Page, PosterFoot } from '#/assets/kit/activities'
import { Label, Node, on, prefab, ref } from '@/engine'
import { ActivityBanner } from '@/features/activities'
import { ActivityShowComponent } from '@/features/activities/banners/ActivityShowComponent'

export default prefab(() => {
  // The two buttons are held differently: rank is a Node, which reaches the button as a whole,
  // while goLabel is a Label, which reaches its caption.
  const [banner, foot, detail, goLabel, rank] = [
    ref(ActivityBanner),
    ref(Node),
    ref(Label),
    ref(Label),
    ref(Node),
  ]
  // The detail text has no element of its own here; PosterFoot takes its ref through textRef, next
  // to the ref of the foot itself.
  return (
    <Page name="prefabActivityShow">
      <ActivityShowComponent
        banner={banner}
        footNode={foot}
        detailLabel={detail}
        goLabel={goLabel}
        leftButton={rank}
      />
      <Banner ref={banner} shape="poster" />
      <PosterFoot ref={foot} textRef={detail}>
        <TextButton
          name="rank"
          ref={rank}
          text="102521"
          color="blue"
          size="l"
          onClick={on(ActivityShowComponent, 'rewardBtnClick')}
        />
        <TextButton
          name="go"
          ref={goLabel}
          text="102520"
          color="blue"
          size="l"
          onClick={on(ActivityShowComponent, 'goBtnClick')}
        />
      </PosterFoot>
    </Page>
  )
})
