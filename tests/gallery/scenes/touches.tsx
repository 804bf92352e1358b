/*
 * Shows who gets a touch when nodes lie over each other: pictures that follow a finger, a note
 * that closes and lets the touch through, and a glass that blocks a key. The handlers work on
 * their own nodes, and only the bells share something, a count and its label.
 */
import { BlockInput, Component, Label, Node, Overflow, on, prefab, ref, type TouchEvent } from '@/engine'
import { Board, Row } from '../look/Board'
import { PLAIN } from '../look/colors'
import { coin, dip, key, paper, star } from '../look/pictures'
import { Key, Line, Picture, Plate } from '../look/pieces'

/** Lets a finger carry its node. */
class Portable extends Component {
  override onTouch({ type, touch }: TouchEvent) {
    if (type !== 'touch-move') return
    // Adds the finger's step since its last event, not its position, so the picture doesn't jump
    // to the finger: from 100 to 108 moves it by 8, wherever it was gripped.
    this.node.x += touch.point.x - touch.prevPoint.x
    this.node.y += touch.point.y - touch.prevPoint.y
  }
}

/** Closes at a touch, and yet lets the finger go on with what lies beneath. */
class Popup extends Component {
  override onLoad() {
    // Without this the note would keep the touch to itself, and the coin beneath couldn't be
    // dragged by the finger that closed the note.
    this.node.swallowsTouches = false
  }

  override onTouch({ type }: TouchEvent) {
    if (type === 'touch-start') this.node.destroy()
  }
}

class Bell extends Component {
  board!: Label
  private count = 0

  ring() {
    this.board.text = `Rung ${++this.count} times`
  }
}

/**
 * Order in the tree decides what lies on top: the note follows the coin, and the glass follows the
 * left key.
 */
export default prefab(() => {
  const board = ref(Label)
  return (
    <Board title="Touches">
      <Row caption="Carry them about, with two fingers if you like" height={190}>
        <Plate frame={dip()} width={550} height={190} />
        <Picture name="key" frame={key()} x={-160}>
          <Portable />
        </Picture>
        <Picture name="star" frame={star()} x={150}>
          <Portable />
        </Picture>
      </Row>
      <Row caption="The note closes, the same finger takes the coin" height={190}>
        <Plate frame={dip()} width={550} height={190} />
        <Picture name="coin" frame={coin()}>
          <Portable />
        </Picture>
        <Plate name="note" frame={paper()} width={320} height={130} opacity={220}>
          <Popup />
          <Line text="Press and drag" width={260} size={30} />
        </Plate>
      </Row>
      <Row caption="The left bell has a glass over it" height={120}>
        <Bell board={board} />
        <Key name="covered" text="Ring" x={-180} clickEvents={[on(Bell, 'ring')]} />
        <Node name="glass" x={-180} width={190} height={100}>
          <BlockInput />
        </Node>
        <Key name="free" text="Ring" x={180} clickEvents={[on(Bell, 'ring')]} />
        <Node width={170} height={40} color={PLAIN}>
          <Label ref={board} text="Silent" fontSize={26} overflow={Overflow.Fit} />
        </Node>
      </Row>
    </Board>
  )
})
