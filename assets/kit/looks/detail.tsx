// The parts that the pages of looks and the castle popup share.
import { Label, Node, ref, SizeMode, Sprite } from '@/engine'
import { LookCell } from '@/features/looks/page/LookCell'
import { LookDetail } from '@/features/looks/page/LookDetail'
import { CastlePicture, LookPicture } from '@/features/looks/pictures/LookPicture'
import { KeyButton } from '@/ui/controls'
import { Box, FILL, type Holding, type Place } from '../Box'
import { type Handler, TextButton } from '../buttons'
import { Inset } from '../frames'
import { Column, Line } from '../lines'
import { Timer } from '../messages'
import { Picture } from '../pictures'
import { Body, Name, Quiet, Snug, Value } from '../texts'

/**
 * The 78 added below make 334 in all: 72 for the row of buttons and 6 between it and the stage.
 * The page of looks places its list by that sum.
 */
export const STAGE = { width: 548, height: 256 }
/** The stage, and the row of buttons below it. */
export const DETAIL_HEIGHT = STAGE.height + 78

/** A castle of the table "skin", which places it by the column `offset`. */
export function Castle({ offset, ...place }: Place & { offset: CastlePicture['offset'] }): Node {
  // Filled by the sprite on the inner node and handed to `CastlePicture` on the outer one.
  // `SizeMode.Raw` takes the size from the image itself, which is why no width is given.
  const icon = ref(Sprite)
  return (
    <Box name="castle" {...place}>
      <CastlePicture icon={icon} offset={offset} />
      <Node name="icon">
        <Sprite ref={icon} sizeMode={SizeMode.Raw} />
      </Node>
    </Box>
  )
}

interface Detail extends Holding {
  /** Holds a `LookPicture`. */
  picture: Node
  onUse: Handler
  /**
   * Goes unchanged to `LookDetail`, which holds the two headings as `useDesNode` and
   * `haveDesNode`.
   */
  keepsHeadings?: boolean
  /** Without it the remaining time doesn't show. */
  isTimed?: boolean
}

/** `ref(LookDetail)` refers to it. The children stand in the row of the use button. */
export function LookStage({
  picture,
  onUse,
  keepsHeadings = false,
  isTimed = true,
  children,
  ...place
}: Detail): Node {
  // The keys are the prop names of `LookDetail`, since the object is spread into it. Each ref must
  // also be attached to a node further down; a new key needs both ends.
  const nodes = {
    stand: ref(Node),
    usingNode: ref(Node),
    useNode: ref(Node),
    useDesNode: ref(Node),
    useBuffContent: ref(Node),
    haveDesNode: ref(Node),
    ownBuffContent: ref(Node),
    buffItem: ref(Node),
  }
  // `shown` sits on the box around `picture`, together with `nodes.stand`, so the caller's node
  // needs no ref of its own. With `isTimed` off, `LookDetail` gets null for `leftTimeNode`; the
  // line is still built but stays inactive, as it starts.
  const [curName, leftTimeNode, leftTime, shown] = [ref(Label), ref(Node), ref(Label), ref(LookPicture)]
  // Shared by both headings and as wide as the columns of buffs beneath them. Without `as const`,
  // 'left' would widen to a plain string and no longer fit the type of `align`.
  const heading = { size: 19, width: 232, align: 'left', anchorX: 0.5 } as const
  // `buff` is an inactive pattern for one line and stands outside the two columns that
  // `LookDetail` receives along with it. It matches their width of 232: the name starts at -116,
  // the number ends at 116, and 162 + 68 leaves 2 between them. The `actions` box has no layout of
  // its own, so the `using` line, the use button and centred children share one spot and would
  // overlap if shown together.
  return (
    <Box name="detail" {...place} width={STAGE.width} height={DETAIL_HEIGHT}>
      <LookDetail
        {...nodes}
        curName={curName}
        leftTimeNode={isTimed ? leftTimeNode : null}
        leftTime={leftTime}
        picture={shown}
        keepsHeadings={keepsHeadings}
        asideX={-130}
      />
      <Inset {...STAGE} top={0}>
        <Box name="stand" ref={[nodes.stand, shown]} y={-18}>
          <Picture of="kit/rays" size={250} opacity={170} />
          {picture}
        </Box>
        <Name name="curName" ref={curName} size={28} width={510} top={6} />
        <Column name="buffs" gap={3} x={144} y={-16} width={232}>
          <Quiet text="skin_004" ref={nodes.useDesNode} {...heading} />
          <Column ref={nodes.useBuffContent} name="useBuffs" gap={2} width={232} />
          <Quiet text="skin_005" ref={nodes.haveDesNode} {...heading} />
          <Column ref={nodes.ownBuffContent} name="ownBuffs" gap={2} width={232} />
        </Column>
        <Line
          name="leftTime"
          ref={leftTimeNode}
          active={false}
          bottom={6}
          height={34}
          x={-258}
          anchorX={0}
          gap={12}
        >
          <Timer textRef={leftTime} />
          <Snug text="skin_006" size={18} width={120} />
        </Line>
      </Inset>
      <Box name="actions" bottom={0} width={STAGE.width} height={72}>
        <Line name="using" ref={nodes.usingNode}>
          <Picture of="check" size={40} />
          <Snug text="skin_003" color="good" size={27} />
        </Line>
        <TextButton name="use" ref={nodes.useNode} text="skin_002" width={250} onClick={onUse} />
        {children}
      </Box>
      <Box name="buff" ref={nodes.buffItem} width={232} height={40} active={false}>
        <Body name="name" size={19} smallest={14} width={162} height={40} x={-116} align="left" />
        <Value name="num" size={22} color="good" width={68} x={116} align="right" />
      </Box>
    </Box>
  )
}

interface Tile extends Holding {
  /** Holds a `LookPicture`. */
  picture: Node
  /** The popup's strip takes its touches itself. */
  isButton?: boolean
  /**
   * Off when left out, unlike in `WardrobePage`. With a name the picture moves up from 4 to 17 to
   * make room for the label.
   */
  isNamed?: boolean
}

/** Leaves room for the ink line, which a list would cut off. */
const GROUND = { ...FILL, left: 3, right: 3 }

/** The template of a `LookCell`. */
export function LookTile({ picture, isButton, isNamed, width = 174, height = 128, ...place }: Tile): Node {
  // `name` exists even for a tile without a name, but no label fills it then, so `LookCell` gets
  // null instead.
  const [select, name, shown] = [ref(Node), ref(Label), ref(LookPicture)]
  // Inactive because it is a pattern: cells made from it have to be switched on. The order matters
  // too, as the gold plate covers the plain one and the picture lies over both.
  return (
    <Box name="cell" {...place} width={width} height={height} active={false}>
      <LookCell picture={shown} nameLabel={isNamed ? name : null} select={select} />
      {isButton && <KeyButton />}
      <Picture of="kit/row" {...GROUND} />
      <Picture of="kit/row_gold" name="select" ref={select} {...GROUND} />
      <Box name="picture" ref={shown} y={isNamed ? 17 : 4}>
        {picture}
      </Box>
      {isNamed && <Value name="name" ref={name} size={19} width={width - 16} height={38} bottom={9} />}
    </Box>
  )
}
