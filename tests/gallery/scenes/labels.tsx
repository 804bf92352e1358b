/*
 * Shows how labels deal with colours, scripts, text that is too long and letters made from
 * pictures. Nothing changes after building, so there is no component here, just nodes and two
 * helpers: one frames a text in a box of a given size, the other builds a font from drawn digits.
 */
import { BitmapFont, Color, HorizontalAlign, Label, Node, Overflow, prefab, type Size } from '@/engine'
import { Board, Row } from '../look/Board'
import { NAMES, PLAIN, QUIET } from '../look/colors'
import { dip, figure } from '../look/pictures'
import { Line, Plate } from '../look/pieces'

/**
 * Long enough to overflow the boxes of 160 by 96 and to break into several lines at a width of
 * 250.
 */
const SENTENCE = 'Two tanks make one better tank, Captain! Wind up the factory.'

/**
 * The plate is 16 wider and 12 higher than the text area, so a box of 160 by 96 sits on a plate of
 * 176 by 108. The size given is thus the room the text really has.
 */
const inBox = (x: number, { width, height }: Size, overflow: Overflow, text = SENTENCE) => (
  <Plate frame={dip()} x={x} width={width + 16} height={height + 12}>
    <Node width={width} height={height} color={PLAIN}>
      <Label text={text} fontFamily="body" fontSize={24} overflow={overflow} />
    </Node>
  </Plate>
)

/** Digits as pictures, each in its own colours. */
function digits() {
  // The font holds glyphs for the ten digits and nothing else, so its labels should contain only
  // digits. The equal advance of 32 keeps numbers in even columns, whatever the shape of a digit.
  // Each call builds a new font, and the scene calls it once for each of its two labels.
  const font = new BitmapFont('digits', 40)
  for (const digit of '0123456789')
    font.glyphs.set(digit, { frame: figure(digit), offset: { x: 0, y: -6 }, advance: 32 })
  return font
}

/**
 * The two nodes with Overflow.ResizeHeight are given a width but no height, because the label sets
 * the height from its lines.
 */
export default prefab(() => (
  <Board title="Labels">
    <Row caption="Light letters have an outline, dark ones none" height={100}>
      <Line text="Victory" size={52} x={-170} width={220} color={Color.WHITE} />
      <Line text="Reward" size={40} x={30} width={170} color={Color.fromHex('ffce52')} />
      <Line text="Iron Fox" size={32} x={200} width={150} color={NAMES} />
      <Line text="quiet" size={22} x={200} y={-36} width={150} color={QUIET} />
    </Row>
    <Row caption="Other scripts" height={90}>
      <Line text="Победа" size={40} x={-190} width={170} color={Color.WHITE} />
      <Line text="胜利" size={40} x={-30} width={130} color={Color.WHITE} />
      <Line text="Танк · 坦克 · ÄÖß" size={28} x={160} width={220} />
    </Row>
    <Row caption="Too long: shrinks, breaks, is cut" height={110}>
      {inBox(-188, { width: 160, height: 96 }, Overflow.Shrink)}
      {inBox(0, { width: 160, height: 96 }, Overflow.Clamp)}
      {inBox(188, { width: 160, height: 34 }, Overflow.Fit, 'Headquarters of Ironhaven')}
    </Row>
    <Row caption="The node grows with its text; left and right" height={130}>
      <Node x={-150} width={250} color={PLAIN}>
        <Label
          text={SENTENCE}
          fontFamily="body"
          overflow={Overflow.ResizeHeight}
          horizontalAlign={HorizontalAlign.Left}
        />
      </Node>
      <Node x={150} width={250} color={PLAIN}>
        <Label
          text={SENTENCE}
          fontFamily="body"
          overflow={Overflow.ResizeHeight}
          horizontalAlign={HorizontalAlign.Right}
        />
      </Node>
    </Row>
    <Row caption="Letters from pictures" height={80}>
      <Node x={-120}>
        <Label text="1234567" font={digits()} fontSize={40} />
      </Node>
      <Node x={130} color={Color.fromHex('8fe05a')}>
        <Label text="890" font={digits()} fontSize={64} />
      </Node>
    </Row>
  </Board>
))
