/*
 * Builds the gold reward banner with a gift, a claim button and a line of text below the button.
 * AllianceChatRewardNode shares the plate's refs and writes that line.
 */
import { ClaimButton, Picture, Value } from '#/assets/kit'
import { BannerPlate, bannerRefs } from '#/assets/kit/chat/banner'
import { Label, on, prefab, ref } from '@/engine'
import { AllianceChatRewardNode } from '@/features/chat/cards/AllianceChatRewardNode'

export default prefab(() => {
  // The text reaches from 13 to 149 off the right edge, just short of the gift at 156.
  const [refs, time] = [bannerRefs(), ref(Label)]
  return (
    <BannerPlate name="AllianceRewardPopup" refs={refs} color="gold" room={236}>
      <AllianceChatRewardNode {...refs} LabCountAndTime={time} />
      <Picture of="gift" size={64} right={156} y={2} angle={8} />
      <ClaimButton
        name="claim"
        text="chat_claim"
        size="s"
        right={16}
        top={12}
        onClick={on(AllianceChatRewardNode, 'onReceiveClick')}
      />
      <Value ref={time} size={19} width={136} right={13} top={62} />
    </BannerPlate>
  )
})
