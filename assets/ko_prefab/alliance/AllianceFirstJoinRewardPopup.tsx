/*
 * Builds a reward dialog and hands its welcome text and reward item as refs to the popup component
 * from the feature code. The second text is fixed in the layout, and the thanks button calls that
 * component's 'close'.
 */
import { Body, ClaimButton, Dialog } from '#/assets/kit'
import { Thing } from '#/assets/kit/things'
import { Label, on, prefab, ref } from '@/engine'
import { AllianceFirstJoinRewardPopup } from '@/features/alliance/main/AllianceFirstJoinRewardPopup'
import { PropItem } from '@/ui/items'

export default prefab(() => {
  // The reward ref asks for a PropItem, but it is set on a Thing, so the Thing has to carry that
  // component.
  const [welcome, reward] = [ref(Label), ref(PropItem)]
  return (
    <Dialog name="AllianceFirstJoinRewardPopup" title="102679" width={500} fit={true}>
      <AllianceFirstJoinRewardPopup welcome={welcome} reward={reward} />
      <Body ref={welcome} size={24} width={400} />
      <Body text="alliance_first_gift" size={24} width={400} />
      <Thing ref={reward} width={128} />
      <ClaimButton name="thanks" text="102135" size="l" onClick={on(AllianceFirstJoinRewardPopup, 'close')} />
    </Dialog>
  )
})
