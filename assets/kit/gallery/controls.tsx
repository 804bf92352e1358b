/*
 * Shows the kit's controls in their sizes, colors and states, as three sample pieces for a gallery
 * page. `Buttons` and `Choices` are plain trees with fixed positions, and their buttons and tabs
 * get no handlers here. `Amounts` differs: some of its texts are written through references, so it
 * has to build its tree first and fill it in before returning it. Labels in words go through
 * `word`, while figures such as prices and counts are given as they are.
 */
import { EditBox, Label, type Node, ref } from '@/engine'
import {
  type ButtonColor,
  Checkbox,
  Chip,
  CountBadge,
  IconButton,
  Input,
  Option,
  Options,
  Paper,
  PriceButton,
  Progress,
  Segment,
  Segments,
  SignButton,
  SlideBar,
  Stepper,
  Switch,
  Tab,
  Tabs,
  TextButton,
} from '..'
import { type Word, word } from './words'

/**
 * The order is the order of the columns: x is place * 146 - 146, which gives -146, 0 and 146. A
 * fourth color would stand at 292, close to the edge of the sheet, which ends at 302 from its
 * middle.
 */
const COLORS: [ButtonColor, Word][] = [
  ['green', 'Upgrade'],
  ['blue', 'Details'],
  ['red', 'Delete'],
]
/**
 * `y` is taken out and the rest is spread onto each button, so a key added here becomes a property
 * of `TextButton`. The constant type keeps 'l', 'm' and 's' as exact values instead of any string.
 * At a width of 134 and a step of 146, neighbours are 12 apart.
 */
const ROWS = [
  { size: 'l', width: 134, y: 256 },
  { size: 'm', width: 134, y: 172 },
  { size: 's', width: 118, y: 104 },
] as const

/** Everything that a finger presses. */
export const Buttons = (): Node => (
  <Paper width={604} height={630}>
    {ROWS.map(({ y, ...button }) =>
      COLORS.map(([color, text], place) => (
        <TextButton {...button} color={color} text={word(text)} x={place * 146 - 146} y={y} />
      )),
    )}
    <TextButton text={word('Not now')} disabled={true} x={-180} y={28} />
    <TextButton text={word('Claim')} icon="gift" x={40} y={28}>
      <CountBadge text={3} />
    </TextButton>
    <IconButton icon="gear" x={190} y={28} />
    <IconButton icon="help" color="cream" x={256} y={28} />
    <PriceButton text={word('Upgrade')} icon="coin" price="12.5K" x={-180} y={-66} width={210} />
    <PriceButton icon="gold" price={250} x={30} y={-66} width={170} />
    <PriceButton size="m" price="4.99" x={212} y={-62} width={160}>
      <Chip text="9.99" struck={true} top={-12} left={-4} />
    </PriceButton>
    <TextButton text={word('Watch')} icon="video" color="blue" x={-180} y={-160} />
    <TextButton text={word('Claim all')} icon="gift" x={60} y={-160} width={240} />
    <SignButton sign="back" x={-250} y={-248} />
    <SignButton sign="next" x={-170} y={-248} />
    <SignButton sign="add" x={-90} y={-248} />
    <SignButton sign="close" x={-10} y={-248} />
    <SignButton sign="plus" x={70} y={-248} />
    <SignButton sign="minus" x={140} y={-248} />
    <SignButton sign="fold" x={210} y={-248} />
  </Paper>
)

/** What picks one of several. */
export const Choices = (): Node => (
  <Tabs
    width={604}
    height={470}
    tabs={[
      <Tab text={word('All')} icon="chest" />,
      <Tab text={word('Goods')} icon="planks" on={true} />,
      <Tab text={word('Speed')} icon="clock">
        <CountBadge text={2} top={0} right={0} />
      </Tab>,
      <Tab text={word('Heroes')} icon="medal" />,
    ]}
  >
    <Segments top={24} width={548}>
      <Segment text={word('Server')} />
      <Segment text={word('Alliance')} on={true} />
      <Segment text={word('Friends')} />
    </Segments>
    <Options x={-90} y={10} width={360} height={130}>
      <Option text={word('Only friends')} on={true} y={36} width={360} />
      <Option text={word('Everyone')} y={-36} width={360} />
    </Options>
    <Switch on={true} x={176} y={46} />
    <Switch x={176} y={-26} />
    <Checkbox on={true} x={262} y={46} />
    <Checkbox x={262} y={-26} />
    <Checkbox text={word('Don’t show again for now')} x={-110} y={-130} width={320} />
  </Tabs>
)

/** Amounts, and fields to write into. */
export function Amounts(): Node {
  const [knob, number, box] = [ref(Label), ref(Label), ref(EditBox)]
  // Kept in a variable because the references are empty until these elements have been made.
  const node = (
    <Paper width={604} height={330}>
      <SlideBar value={0.36} textRef={knob} x={-110} y={108} width={300} />
      <Stepper ref={number} x={170} y={108} width={210} />
      <Progress value={0.64} text="640/1000" color="blue" x={-142} y={40} />
      <Progress value={0.4} text="2/5" x={142} y={40} />
      <Progress value={0.82} color="yellow" size="m" x={-142} y={-6} />
      <Progress value={0.24} color="red" size="m" x={142} y={-6} />
      <Progress value={0.5} color="violet" size="s" onPaper={true} x={-142} y={-46} />
      <Progress value={0.03} size="s" x={142} y={-46} />
      <Input ref={box} hint={word('Search')} x={-142} y={-120} width={254} />
      <Input icon="search" hint={word('Search')} x={142} y={-120} width={254} />
    </Paper>
  )
  // Both labels get the same sample number; it is not worked out from the bar's value of 0.36. The
  // assertions hold because the tree above binds both references.
  knob.current!.text = number.current!.text = '12'
  // Only the left field gets contents, so the two fields show one with text and one without.
  box.current!.text = word('Iron Fox')
  return node
}
