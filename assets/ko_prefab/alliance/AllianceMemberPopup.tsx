/*
 * Lays out the list of alliance members by group. One kind of cell serves both for a group's title
 * and for a member, and AllianceMemberNewCell holds refs to both halves. The popup component gets
 * the list and the waiting sign, while taps in a cell go to the cell's component. The heights come
 * from the popup's module, so the layout and the list's reckoning use the same numbers.
 */
import { Box, Dialog, Inset, LongList, Picture, TextButton, Value, WaitSign } from '#/assets/kit'
import { MemberPlate, ROW_BUTTON, ROW_WIDTH } from '#/assets/kit/alliance/members'
import { Button, Label, Node, on, prefab, ref, Sprite } from '@/engine'
import { AllianceMemberCell } from '@/features/alliance/members/AllianceMemberCell'
import { AllianceMemberNewCell } from '@/features/alliance/members/AllianceMemberNewCell'
import {
  AllianceMemberPopup,
  MEMBER_HEIGHT,
  TITLE_HEIGHT,
} from '@/features/alliance/members/AllianceMemberPopup'
import { EntryList } from '@/ui/lists'

export default prefab(() => {
  const [list, waiting] = [ref(EntryList), ref(Node)]
  return (
    <Dialog name="AllianceMemberPopup" title="102592" width={604} height={996} y={-16}>
      <AllianceMemberPopup list={list} waitingNode={waiting} />
      <LongList ref={list} top={16} bottom={12} gap={6}>
        <Cell />
      </LongList>
      <WaitSign ref={waiting} />
    </Dialog>
  )
})

/** It hangs from its top, since a member's row is higher than a title. */
function Cell(): Node {
  // Everything up to unfoldedArrow belongs to the title, the rest to the member's row. The row is
  // itself an AllianceMemberCell, carried by MemberPlate, and the invite button is put into it as
  // an extra child. The two arrows share one spot, so just one should show.
  const parts = {
    titleNode: ref(Node),
    titleLabel: ref(Label),
    rankIcon: ref(Sprite),
    foldedArrow: ref(Node),
    unfoldedArrow: ref(Node),
    row: ref(AllianceMemberCell),
    inviteBtn: ref(Button),
  }
  // With anchorY 1, y = 0 is the cell's upper edge. Each half is therefore moved down by half its
  // own height, which sets both flush with the top. They overlap, so a cell must show one and hide
  // the other.
  return (
    <Box name="cell" anchorY={1} width={ROW_WIDTH} height={TITLE_HEIGHT}>
      <AllianceMemberNewCell {...parts} />
      <Inset name="group" ref={parts.titleNode} width={ROW_WIDTH} height={TITLE_HEIGHT} y={-TITLE_HEIGHT / 2}>
        <Button clickEvents={[on(AllianceMemberNewCell, 'ClickTitle')]} pressedScale={0.99} />
        <Picture ref={parts.rankIcon} width={32} height={36} left={14} />
        <Value ref={parts.titleLabel} size={24} width={400} left={64} align="left" />
        <Picture ref={parts.foldedArrow} of="kit/unfold" size={36} right={12} />
        <Picture ref={parts.unfoldedArrow} of="kit/fold" size={36} right={12} />
      </Inset>
      <MemberPlate ref={parts.row} y={-MEMBER_HEIGHT / 2}>
        <TextButton
          name="invite"
          ref={parts.inviteBtn}
          text="league_move_001"
          {...ROW_BUTTON}
          onClick={on(AllianceMemberNewCell, 'onInviteClick')}
        />
      </MemberPlate>
    </Box>
  )
}
