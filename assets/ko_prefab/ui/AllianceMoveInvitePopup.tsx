/*
 * Builds the blue invitation banner, with an item cell and an accept button at its right end. One
 * set of banner refs goes to both the plate and AllianceInviteNode.
 */
import { ItemCell, TextButton } from '#/assets/kit'
import { BannerPlate, bannerRefs } from '#/assets/kit/chat/banner'
import { Node, on, prefab, ref, Sprite } from '@/engine'
import { AllianceInviteNode } from '@/features/chat/cards/AllianceInviteNode'

export default prefab(() => {
  // The cell takes 68 from 154 on, so it ends at 222, inside the 230 kept free as room.
  const [refs, icon, count] = [bannerRefs(), ref(Sprite), ref(Node)]
  return (
    <BannerPlate name="AllianceMoveInvitePopup" refs={refs} color="blue" room={230}>
      <AllianceInviteNode {...refs} AllianceInviteItemIcon={icon} AllianceMoveItemNum={count} />
      <ItemCell quality={3} pictureRef={icon} count={1} countRef={count} width={68} right={154} y={2} />
      <TextButton
        name="accept"
        text="league_move_003"
        size="s"
        right={16}
        y={2}
        onClick={on(AllianceInviteNode, 'onAcceptAllianceInviteClick')}
      />
    </BannerPlate>
  )
})
