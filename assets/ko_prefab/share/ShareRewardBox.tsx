/*
 * Builds the share reward screen: a pulsing chest under an effect title, a claim button and a
 * close button. The claim button calls onShareClick, not a separate claim method.
 */
import { ClaimButton, CloseButton, Picture } from '#/assets/kit'
import { Feast } from '#/assets/kit/feast'
import { pulse } from '#/assets/motion/clips'
import { Animation, Node, on, prefab, ref } from '@/engine'
import { ShareRewardBox } from '@/features/share/box/ShareRewardBox'
import { EffectTitlePrefab } from '@/ui/effects'

export default prefab(() => {
  // The title ref goes to both Feast and ShareRewardBox, so the component works with the same
  // title that the frame was given.
  const [title, box] = [ref(EffectTitlePrefab), ref(Node)]
  return (
    <Feast name="ShareRewardBox" title={title}>
      <ShareRewardBox title={title} BoxItem={box} />
      <Picture ref={box} of="chest2" size={240} y={110}>
        <Animation defaultClip={pulse('box')} playOnLoad={true} />
      </Picture>
      <ClaimButton
        name="claim"
        text="102135"
        size="l"
        width={300}
        y={-150}
        onClick={on(ShareRewardBox, 'onShareClick')}
      />
      <CloseButton x={262} y={400} onClick={on(ShareRewardBox, 'onCloseClick')} />
    </Feast>
  )
})
