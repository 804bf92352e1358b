/*
 * Plays through the slider, edit box, keyboard focus and progress bar by touches and typed text. A
 * small panel couples a slider and an edit box in both directions, and its component records what
 * the button sends. Each test gets a new copy of the panel. The tests compare what the controls
 * show with what their handlers heard, since values set by code must not come back as events.
 */
import { beforeEach, expect, test } from 'vitest'
import {
  Button,
  Component,
  drag,
  EditBox,
  keyboard,
  Label,
  Node,
  on,
  ProgressBar,
  prefab,
  press,
  ref,
  Scene,
  Slider,
  Sprite,
  SpriteType,
  stage,
  tap,
} from '@/engine'

const MAX = 25_000

/** Chooses an amount by slider or by number. */
class Amount extends Component {
  slider!: Slider
  box!: EditBox
  count = 0
  sent: string[] = []

  /**
   * The slider covers only the first 10000 of the 25000, so its middle writes 5000. Larger amounts
   * have to be typed.
   */
  slide() {
    this.box.text = String(Math.floor(Math.min(MAX, 10_000) * this.slider.progress))
  }

  /**
   * Typing 999999 leaves 25000 in the box and gives the slider 2.5, which it holds at 1. This
   * relies on the slider being silent when code sets it: otherwise `slide` would overwrite the
   * 25000 with 10000.
   */
  edited() {
    this.count = Math.min(Number(this.box.text), MAX)
    this.box.text = String(this.count)
    this.slider.progress = this.count / 10_000
  }

  send() {
    this.sent.push(this.box.text)
  }
}

const size = { width: 200, height: 80 }
const panel = prefab(() => {
  const [slider, box, text, hint] = [ref(Slider), ref(EditBox), ref(Label), ref(Label)]
  const handle = ref(Node)
  return (
    <Node>
      <Amount slider={slider} box={box} />
      <Node name="slider" x={200} y={100} size={size}>
        <Slider ref={slider} handle={handle} slideEvents={[on(Amount, 'slide')]} />
        <Node ref={handle} size={{ width: 60, height: 60 }} />
      </Node>
      <Node name="box" x={200} y={300} size={size}>
        <EditBox
          ref={box}
          label={text}
          placeholderLabel={hint}
          placeholder="How many?"
          numeric
          maxLength={6}
          endEvents={[on(Amount, 'edited')]}
        />
        <Node>
          <Label ref={text} />
        </Node>
        <Node>
          <Label ref={hint} />
        </Node>
      </Node>
      <Node name="send" x={200} y={500} size={size}>
        <Button clickEvents={[on(Amount, 'send')]} />
      </Node>
    </Node>
  )
})

let root: Node
let amount: Amount
let box: EditBox

beforeEach(() => {
  const scene = new Scene()
  stage.run(scene)
  root = panel.instantiate()
  scene.addChild(root)
  amount = root.getComponent(Amount)!
  box = amount.box
})

test('a slider follows the finger, by its handle without a jump, and is silent when code sets it', () => {
  const { slider } = amount
  const handle = slider.handle!
  slider.progress = 7
  expect([slider.progress, handle.x, box.text]).toEqual([1, 100, ''])
  // A gesture that starts mostly downward leaves the slider alone, although it also goes 40 to the
  // left.
  press(handle).move(-40, 300).lift()
  expect(slider.progress).toBe(1)
  // After a sideways start the drop no longer matters. The moves of -20 and -30 take the handle
  // from 100 to 50, and (50 + 100) / 200 is 0.75.
  press(handle).move(-20, 5).move(-30, 300).lift()
  expect([slider.progress, handle.x, box.text]).toEqual([0.75, 50, '7500'])
  tap(slider.node)
  expect(box.text).toBe('5000')
  drag(handle, { x: -500, y: 0 })
  expect(slider.progress).toBe(0)
})

test('touching elsewhere first ends the editing, so that the button sends the corrected number', () => {
  tap(box.node)
  expect(keyboard.box).toBe(box)
  box.type('9999999')
  expect([box.text, box.label!.text]).toEqual(['999999', '999999'])
  // A touch on the box itself doesn't end the editing, so `edited` hasn't run and the count is
  // still 0.
  tap(box.node)
  expect([amount.count, keyboard.box]).toEqual([0, box])
  // As the touch lands, the editing ends and `edited` cuts 999999 to 25000; the click reads the
  // text after that.
  tap(root.find('send')!)
  expect([amount.sent, amount.count, keyboard.box]).toEqual([['25000'], MAX, null])
  expect(amount.slider.progress).toBe(1)
})

test('text that code sets runs no handler, not even inside one', () => {
  const seen: string[] = []
  box.node.on('text-changed', () => {
    seen.push(box.text)
    // If this replacement were reported too, `seen` would end with a second 'abc'.
    if (box.text.includes('!')) box.text = 'abc'
  })
  box.text = 'code'
  box.type('abc')
  box.type('abc!')
  expect([box.text, seen]).toEqual(['abc', ['abc', 'abc!']])
  const hint = box.placeholderLabel!
  expect([hint.text, hint.node.active]).toEqual(['How many?', false])
  box.text = ''
  expect(hint.node.active).toBe(true)
})

test('handlers hear of a word once it is finished, also when its last letters stay as they are', () => {
  const seen: string[] = []
  box.node.on('text-changed', () => seen.push(box.text))
  box.type('5')
  box.compose('56')
  expect([box.text, box.label!.text, seen]).toEqual(['56', '56', ['5']])
  // The text is '56' before and after, so a mere comparison of texts would miss that the word is
  // finished.
  box.type('56')
  expect(seen).toEqual(['5', '56'])
})

test('return ends the editing of a single line; a box that goes away just lets go of the keyboard', () => {
  const seen: string[] = []
  for (const type of ['editing-return', 'editing-ended']) box.node.on(type, () => seen.push(type))
  box.type('5')
  box.pressReturn()
  expect([seen, keyboard.box]).toEqual([['editing-return', 'editing-ended'], null])
  box.beginEditing()
  // The count stays at the 2 events from the return key: destroying the node frees the keyboard
  // without reporting an end.
  box.node.destroy()
  expect([seen.length, keyboard.box]).toEqual([2, null])
})

// The full bar reaches from -100 to 100. A quarter is 50 wide and starts at -100, or at 50 when
// reversed. The drawn width stays within the bar, while `progress` keeps the value it was given,
// even 1.7 or NaN.
test.each([
  { reverse: false, progress: 0.25, left: -100, width: 50 },
  { reverse: true, progress: 0.25, left: 50, width: 50 },
  { reverse: false, progress: 1.7, left: -100, width: 200 },
  { reverse: false, progress: Number.NaN, left: -100, width: 0 },
])('a progress bar draws $progress, reversed: $reverse', ({ reverse, progress, left, width }) => {
  const bar = new Node()
  bar.setSize(200, 20)
  const progressBar = bar.addComponent(ProgressBar)
  Object.assign(progressBar, { bar: bar.addComponent(Sprite), reverse })
  // Shrinks the bar to 180 first, so that the next value shows whether lengths are still taken
  // from the full 200.
  progressBar.progress = 0.9
  progressBar.progress = progress
  expect([progressBar.progress, bar.x - bar.width / 2, bar.width]).toEqual([progress, left, width])
  progressBar.bar!.type = SpriteType.Filled
  progressBar.progress = 0.5
  expect(progressBar.bar!.fillRange).toBe(reverse ? -0.5 : 0.5)
})
