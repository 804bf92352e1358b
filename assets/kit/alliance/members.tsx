/*
 * Builds the rows and the popup header that show a player in the alliance's member lists.
 * `PlayerPlate` is the base row, with head, gender, name, level and power bound to `PlayerFace`.
 * `MemberPlate` wraps it and adds a status note and buttons bound to `AllianceMemberCell`, so one
 * row carries both components. Extra children of either row end up inside the same picture.
 */
import { Label, Node, on, ref, Sprite } from '@/engine'
import { AllianceMemberCell } from '@/features/alliance/members/AllianceMemberCell'
import { MEMBER_HEIGHT } from '@/features/alliance/members/AllianceMemberPopup'
import { MemberHeader } from '@/features/alliance/members/MemberHeader'
import { PlayerFace } from '@/features/alliance/members/PlayerFace'
import { Avatar } from '@/ui/widgets/Avatar'
import { Body, type Holding, Inset, Name, Picture, TextButton } from '..'
import { PlayerHead } from '../playerHead'

/**
 * The row's button begins at 536 - 14 - 148 = 374. The power label ends at 104 + 72 + 190 = 366,
 * so widening either one soon makes them meet.
 */
export const ROW_WIDTH = 536
/** Where the lines of a row begin. */
const INDENT = 104

/** A row that shows a player on its left. `ref(PlayerFace)` refers to him. */
export function PlayerPlate({ height = MEMBER_HEIGHT, children, ...place }: Holding): Node {
  // The keys are the properties of `PlayerFace`. The two gender signs lie on the same spot.
  const face = {
    head: ref(Avatar),
    nameLabel: ref(Label),
    levelLabel: ref(Label),
    powerLabel: ref(Label),
    boy: ref(Node),
    girl: ref(Node),
  }
  // `as const` keeps 'left' a literal type; as a plain string it would not fit a prop that takes
  // only certain words.
  const line = { size: 20, smallest: 15, height: 26, align: 'left' } as const
  // `name` stands before the caller's props and can be replaced, as `MemberPlate` does with
  // "member"; background and width stand after them and cannot.
  return (
    <Picture name="player" {...place} of="kit/row" width={ROW_WIDTH} height={height}>
      <PlayerFace {...face} />
      <PlayerHead ref={face.head} width={80} left={13} y={3} onClick={on(PlayerFace, 'onPlayerClick')} />
      <Picture ref={face.boy} of="kit/gender_male" size={26} left={72} y={-26} />
      <Picture ref={face.girl} of="kit/gender_female" size={26} left={72} y={-26} />
      <Name name="name" ref={face.nameLabel} width={260} left={INDENT} y={29} align="left" />
      <Body ref={face.levelLabel} {...line} width={66} left={INDENT} y={1} />
      <Body ref={face.powerLabel} {...line} width={190} left={INDENT + 72} y={1} />
      {children}
    </Picture>
  )
}

/** The third line of a `PlayerPlate`. */
export const PlayerNote = (look: Parameters<typeof Body>[0]): Node => (
  <Body
    color="quiet"
    size={19}
    smallest={15}
    width={250}
    height={25}
    left={INDENT}
    y={-23}
    align="left"
    {...look}
  />
)

/** Where the button of a member's row stands. */
export const ROW_BUTTON = { size: 's', width: 148, right: 14, y: 3 } as const

/** A member's row. `ref(AllianceMemberCell)` refers to it. */
export function MemberPlate({ children, ...place }: Holding): Node {
  // The three buttons share one place, and so do the two notes, so `AllianceMemberCell` gets a
  // reference to each of them to tell them apart.
  const parts = {
    face: ref(PlayerFace),
    activeNode: ref(Node),
    unactiveLabel: ref(Label),
    manageBtn: ref(Node),
    chatBtn: ref(Node),
    changeLeaderBtn: ref(Node),
  }
  // `ref` comes after the spread and would replace the caller's, so both are joined in one list.
  // No ref gives an empty list, a single one gives a list of one, and a list is flattened into
  // this one.
  return (
    <PlayerPlate name="member" {...place} ref={[parts.face, ...[place.ref ?? []].flat()]}>
      <AllianceMemberCell {...parts} />
      <PlayerNote ref={parts.activeNode} text="102378" color="good" />
      <PlayerNote ref={parts.unactiveLabel} />
      <TextButton
        name="manage"
        ref={parts.manageBtn}
        text="102598"
        color="blue"
        {...ROW_BUTTON}
        onClick={on(AllianceMemberCell, 'onManageBtnClick')}
      />
      <TextButton
        name="chat"
        ref={parts.chatBtn}
        text="102173"
        color="blue"
        {...ROW_BUTTON}
        onClick={on(AllianceMemberCell, 'onChatBtnClick')}
      />
      <TextButton
        name="handOver"
        ref={parts.changeLeaderBtn}
        text="102597"
        color="red"
        {...ROW_BUTTON}
        onClick={on(AllianceMemberCell, 'onChangeLeaderBtnClick')}
      />
      {children}
    </PlayerPlate>
  )
}

/** Head, name and rank at the top of a popup. `ref(MemberHeader)` refers to it. */
export function MemberCard(place: Holding): Node {
  // The name runs from 122 to 338 and the rank picture starts at 420 - 14 - 60 = 346, so a wider
  // name would run under it.
  const parts = { head: ref(Avatar), nameLabel: ref(Label), rankSpr: ref(Sprite) }
  return (
    <Inset name="header" {...place} width={420} height={120}>
      <MemberHeader {...parts} />
      <PlayerHead ref={parts.head} left={14} />
      <Name ref={parts.nameLabel} size={30} width={216} left={122} align="left" />
      <Picture ref={parts.rankSpr} width={60} height={68} right={14} />
    </Inset>
  )
}
