/*
 * Shows how rich text treats colours, underlines, line breaks and escaped markup, beside a plain
 * label that shows its tags as letters. It is all layout, without components of its own or state.
 */
import { escapeRichText, HorizontalAlign, Label, Node, Overflow, prefab, RichText } from '@/engine'
import { Board, Row } from '../look/Board'
import { PLAIN } from '../look/colors'
import { dip } from '../look/pictures'
import { Plate } from '../look/pieces'

/**
 * Used at two widths, so the same markup is seen with room to spare and broken into more lines.
 * The last words nest an underline within a colour.
 */
const CHAT =
  '<color=#b5520f>Vera</color> gave <color=#2f7fe6>Bram</c> 250 barrels.<br/>' +
  'Read the <u>rules of the island</u>, and <color=#2f7fe6><u>join us</u></color>!'

/**
 * The text gets a node smaller than the plate, which leaves a margin of 14 at each side and 8
 * above and below: a box of 540 by 130 leaves 512 by 114. The node's size is the room that
 * Overflow.Shrink has to fit the text into.
 */
const Box = ({ text, width, height, x = 0 }: { text: string; width: number; height: number; x?: number }) => (
  <Plate frame={dip()} x={x} width={width} height={height}>
    <Node width={width - 28} height={height - 16} color={PLAIN}>
      <RichText
        text={text}
        fontFamily="body"
        fontSize={26}
        overflow={Overflow.Shrink}
        horizontalAlign={HorizontalAlign.Left}
      />
    </Node>
  </Plate>
)

export default prefab(() => (
  <Board title="Rich text">
    <Row caption="Colours, underlines and line breaks" height={130}>
      <Box text={CHAT} width={540} height={130} />
    </Row>
    <Row caption="Colours go on from line to line" height={200}>
      <Box text={CHAT} x={-140} width={260} height={200} />
      <Box
        text="<color=34b36a>All of this is green, however often it breaks</color>, and this is not."
        x={140}
        width={260}
        height={200}
      />
    </Row>
    <Row caption="What players write stays as they wrote it" height={90}>
      <Box text={escapeRichText('<u>5 < 7 & <color=#ff0000>red</color>')} width={540} height={80} />
    </Row>
    <Row caption="White letters" height={70}>
      <Node width={520} height={60}>
        <RichText
          text="You need <color=#ffce52>1,200 coins</color> more"
          fontSize={36}
          overflow={Overflow.Shrink}
        />
      </Node>
    </Row>
    <Row caption="A label shows the same as it stands" height={50}>
      <Node width={540} height={50} color={PLAIN}>
        <Label text="<u>no markup</u>" fontSize={24} overflow={Overflow.Fit} />
      </Node>
    </Row>
  </Board>
))
