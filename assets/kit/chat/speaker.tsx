/*
 * Draws the pieces of a chat cell: the head with its name line, the bubble, and the plate for
 * links and exchanges. `Speaker` and `Speech` turn `own` into a sign and multiply their x values
 * by it, so one layout serves both sides. Shared offsets keep the name, the bubble and the plate
 * in line, while the feature components get references to the parts.
 */
import {
  BlockInput,
  Button,
  HorizontalAlign,
  Label,
  Node,
  on,
  RichText,
  ref,
  Sprite,
  VerticalAlign,
} from '@/engine'
import { ChatBubble, PADDING } from '@/features/chat/cells/ChatBubble'
import { ChatItem } from '@/features/chat/cells/ChatItem'
import { ChatPlayerinfo } from '@/features/chat/cells/ChatPlayerinfo'
import { BUBBLE_WORDS } from '@/features/chat/cells/heights'
import { Avatar } from '@/ui/widgets/Avatar'
import { Box, COLORS, type Holding, Line, Picture, PlayerLevel, Snug } from '..'
import { PlayerHead } from '../playerHead'

/** A cell hangs from its upper edge. What is said begins `INDENT` from its middle, and `BELOW` that edge. */
export const CELL_WIDTH = 560
/**
 * The head is 72 wide at 240, so its inner edge is at 204 and leaves 18 before this line. `Card`
 * relies on it too: centred at 230 - 186 = 44 and 460 wide, its left edge falls on -186.
 */
export const INDENT = 186
/**
 * The name line is centred at -17, the middle of this strip, so a change here should move that
 * line as well.
 */
export const BELOW = 34

/**
 * Left out, `own` counts as false and the line stands on the left.
 */
interface Sided extends Holding {
  /** Puts the player's own lines on the right. */
  own?: boolean
}

/** A head, and the line with the name beside it. `ref(ChatPlayerinfo)` refers to it. */
export function Speaker({ own, ...place }: Sided): Node {
  // 1 is right and -1 is left, so the head stands at 240 or -240. Places inside the head, such as
  // the crown's, are not multiplied and look the same on both sides.
  const side = own ? 1 : -1
  const [avatar, frame, name, level] = [ref(Avatar), ref(Sprite), ref(Label), ref(Label)]
  const [province, male, female, king] = [ref(Label), ref(Node), ref(Node), ref(Node)]
  // The name line is anchored at its outer end, so a longer name grows towards the middle of the
  // cell, away from the head.
  return (
    <Box name="speaker" {...place}>
      <ChatPlayerinfo
        playerIcon={avatar}
        headFrame={frame}
        nameLabel={name}
        level={level}
        provinceLabel={province}
        malNode={male}
        femalNode={female}
        OfficialMark={king}
      />
      <PlayerHead
        ref={avatar}
        width={72}
        x={240 * side}
        y={-42}
        onClick={on(ChatPlayerinfo, 'onOpenUserPanel')}
      >
        <Picture ref={frame} name="headFrame" width={112} height={112} active={false} />
        <Picture ref={king} of="crown" size={44} x={-34} y={38} angle={20} />
        <PlayerLevel ref={level} width={76} y={-46}>
          <BlockInput />
        </PlayerLevel>
      </PlayerHead>
      <Line gap={5} x={INDENT * side} y={-17} anchorX={own ? 1 : 0}>
        <Picture ref={male} of="kit/gender_male" size={24} />
        <Picture ref={female} of="kit/gender_female" size={24} />
        <Snug ref={name} name="name" color="name" size={20} width={226} />
        <Snug ref={province} color="quiet" size={16} smallest={12} />
      </Line>
    </Box>
  )
}

/** What somebody says. `ref(ChatBubble)` refers to it. */
export function Speech({ own, ...place }: Sided): Node {
  const side = own ? 1 : -1
  // Added to the names of both the bubble and the tail, so each needs an `_own` picture.
  const look = own ? '_own' : ''
  // `ChatBubble` gets both the words and the plate; no size is set for the plate here.
  const [words, plate] = [ref(RichText), ref(Node)]
  // The plate and the words hang from the same upper outer corner. A larger plate therefore grows
  // down and inwards, and the padding at that corner stays as it is.
  const corner = { anchorX: own ? 1 : 0, anchorY: 1 }
  // Taps go to `ChatItem`, not to `ChatBubble`, and `pressedScale` 1 keeps the bubble from
  // shrinking under the finger. The tail is flipped by `-side`: 1 on the left, -1 on the right.
  // Font and width come from `BUBBLE_WORDS`, so change them there.
  return (
    <Box name="speech" {...place} x={INDENT * side} y={-BELOW}>
      <ChatBubble words={words} plate={plate} />
      <Picture ref={plate} name="bubble" of={`chat/bubble${look}`} {...corner}>
        <Button clickEvents={[on(ChatItem, 'onMsgClicked')]} pressedScale={1} />
      </Picture>
      <Picture of={`chat/tail${look}`} x={6 * side} y={-26} scaleX={-side} />
      <Box name="words" {...corner} x={-PADDING.x * side} y={-PADDING.y} tint={COLORS.plain}>
        <RichText
          ref={words}
          fontFamily={BUBBLE_WORDS.fontFamily}
          maxWidth={BUBBLE_WORDS.maxWidth}
          outline={0}
          horizontalAlign={HorizontalAlign.Left}
          verticalAlign={VerticalAlign.Center}
        />
      </Box>
    </Box>
  )
}

/** The plate of a link or an exchange, below its speaker's name. */
export const Card = ({ color, ...place }: Holding & { color: 'gold' | 'blue' }): Node => (
  <Picture
    name="card"
    {...place}
    of={`kit/row_${color}`}
    width={460}
    height={82}
    x={230 - INDENT}
    y={-BELOW - 39}
  />
)
