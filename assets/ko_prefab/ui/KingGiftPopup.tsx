/*
 * Lays out a gift banner on a gold plate, with a level, rewards and a claim button. One set of
 * refs from bannerRefs goes to both the plate and ThroneKingGiftNode, which ties them together.
 */
import { ClaimButton, Line, Picture, PlayerLevel } from '#/assets/kit'
import { BannerPlate, bannerRefs } from '#/assets/kit/chat/banner'
import { Label, Node, on, prefab, ref } from '@/engine'
import { ThroneKingGiftNode } from '@/features/chat/cards/ThroneKingGiftNode'

export default prefab(() => {
  // The rewards line starts empty and is anchored at its left edge, x -180.
  const [refs, level, rewards] = [bannerRefs(), ref(Label), ref(Node)]
  return (
    <BannerPlate name="KingGiftPopup" refs={refs} color="gold" height={164}>
      <ThroneKingGiftNode {...refs} LabLevel={level} RewardContent={rewards} />
      <Picture of="crown" size={38} left={2} top={0} angle={20} />
      <PlayerLevel ref={level} width={72} left={14} top={76} />
      <Line ref={rewards} name="rewards" x={-180} y={-36} anchorX={0} scale={0.66} />
      <ClaimButton
        name="claim"
        text="chat_claim"
        size="s"
        right={16}
        top={24}
        onClick={on(ThroneKingGiftNode, 'onReceiveGiftClick')}
      />
    </BannerPlate>
  )
})
