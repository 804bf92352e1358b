/*
 * Lays out the dialog for managing one member: a card on top and two groups of buttons below. Each
 * group has a ref, so AllianceMemberManagePopup can choose between the usual one and the one for a
 * ruler. The officer's buttons occur in both and call the same methods, whichever group is shown.
 */
import { Column, Dialog, Line, TextButton } from '#/assets/kit'
import { MemberCard } from '#/assets/kit/alliance/members'
import { Node, on, prefab, ref } from '@/engine'
import { AllianceMemberManagePopup } from '@/features/alliance/members/AllianceMemberManagePopup'
import { MemberHeader } from '@/features/alliance/members/MemberHeader'

/**
 * Both widths below are reckoned with this gap: 2 × 204 + 12 = 420, the width of the chat button
 * above the pair, and 4 × 115 + 3 × 12 = 496, which fits in the dialog's 560.
 */
const GAP = 12
/** The width of one button of two, and of the four that a ruler has in one row. */
const [HALF, QUARTER] = [204, 115]

/** What an officer may do with a member. */
const officerButtons = (width: number) => [
  <TextButton
    name="kick"
    text="102677"
    color="red"
    width={width}
    onClick={on(AllianceMemberManagePopup, 'onKickBtnClick')}
  />,
  <TextButton
    name="changeRank"
    text="102678"
    color="blue"
    width={width}
    onClick={on(AllianceMemberManagePopup, 'onChangeRankBtnClick')}
  />,
]

export default prefab(() => {
  // Both groups are built active, so the component has to hide one of them. Since officerButtons
  // runs once for each, the node names "kick" and "changeRank" exist twice in the dialog, and a
  // search by name alone would be ambiguous.
  const [header, usual, throne] = [ref(MemberHeader), ref(Node), ref(Node)]
  return (
    <Dialog name="AllianceMemberManagePopup" title="102598" width={560} fit={true} gap={14}>
      <AllianceMemberManagePopup header={header} usualBtns={usual} throneBtns={throne} />
      <MemberCard ref={header} />
      <Column ref={usual} width={420} gap={14}>
        <TextButton
          name="chat"
          text="102173"
          icon="chat"
          color="blue"
          width={420}
          onClick={on(AllianceMemberManagePopup, 'onChatBtnClick')}
        />
        <Line height={62} gap={GAP}>
          {officerButtons(HALF)}
        </Line>
      </Column>
      <Line ref={throne} height={62} gap={GAP}>
        {officerButtons(QUARTER)}
        <TextButton
          name="gift"
          text="kingdom_034"
          color="blue"
          width={QUARTER}
          onClick={on(AllianceMemberManagePopup, 'onGiftClick')}
        />
        <TextButton
          name="appoint"
          text="kingdom_021"
          color="blue"
          width={QUARTER}
          onClick={on(AllianceMemberManagePopup, 'onOfficialBtnClick')}
        />
      </Line>
    </Dialog>
  )
})
