/*
 * Shows progress bars that follow a slider. Dragging the coin calls the dial, which writes the
 * value on the label and into each bar. Until the first drag the bars show their own starting
 * values, among them one beyond the full length and one that fills from the right.
 */
import {
  Component,
  Label,
  Node,
  on,
  ProgressBar,
  prefab,
  type Ref,
  ref,
  SizeMode,
  Slider,
  Sprite,
  SpriteType,
} from '@/engine'
import { Board, Row } from '../look/Board'
import { PLAIN } from '../look/colors'
import { bar, coin, groove, type Paint } from '../look/pictures'
import { Picture, Plate } from '../look/pieces'

/** Shows on the bars what the slider says. */
class Dial extends Component {
  board!: Label
  /**
   * Filled from the prefab's refs; the empty list lets turn run even without bars.
   */
  bars: ProgressBar[] = []

  /**
   * Called by name through the slider's slideEvents, so renaming it means changing the prefab too.
   */
  turn(slider: Slider) {
    // The slider runs from 0 to 1: 0.25 gives 250 of 1,000.
    this.board.text = `${Math.round(slider.progress * 1000)} of 1,000`
    // Gives each bar the same value, so the differing starting values are gone after the first
    // drag.
    for (const bar of this.bars) bar.progress = slider.progress
  }
}

/**
 * The interface and the component share one name, which TypeScript allows because types and values
 * are kept apart.
 */
interface Progress {
  part: Ref<ProgressBar>
  paint: Paint
  progress: number
  y: number
  reverse?: boolean
}

/**
 * One groove with its bar. The inner node of 508 by 24 leaves a rim of 6 on each side of the
 * plate's 520 by 36.
 */
const Progress = ({ part, paint, progress, y, reverse = false }: Progress) => {
  // Links the ProgressBar to the sprite that it stretches; each bar needs its own.
  const fill = ref(Sprite)
  return (
    <Plate frame={groove()} y={y} width={520} height={36}>
      <ProgressBar ref={part} bar={fill} reverse={reverse} progress={progress} />
      <Node width={508} height={24}>
        <Sprite ref={fill} spriteFrame={bar(paint)} type={SpriteType.Sliced} sizeMode={SizeMode.Custom} />
      </Node>
    </Plate>
  )
}

export default prefab(() => {
  // The label's first text is written by hand and must match the slider's starting 0.25, because
  // the dial writes only when the slider moves.
  const board = ref(Label)
  const handle = ref(Node)
  // Shared by the dial and the Progress rows, which take them by index; a further row needs a
  // greater length here.
  const bars = Array.from({ length: 4 }, () => ref(ProgressBar))
  return (
    <Board title="Bars">
      <Row caption="Drag the coin" height={100}>
        <Dial board={board} bars={bars} />
        <Plate name="slider" frame={groove()} width={460} height={40}>
          <Slider handle={handle} progress={0.25} slideEvents={[on(Dial, 'turn')]} />
          <Picture ref={handle} name="handle" frame={coin()} />
        </Plate>
      </Row>
      <Row caption="How far" height={60}>
        <Node color={PLAIN}>
          <Label ref={board} text="250 of 1,000" fontSize={32} />
        </Node>
      </Row>
      <Row caption="Progress: within its bounds, and from the right" height={200}>
        <Progress part={bars[0]!} paint="green" progress={0.25} y={70} />
        <Progress part={bars[1]!} paint="blue" progress={0.6} y={20} />
        <Progress part={bars[2]!} paint="yellow" progress={1.7} y={-30} />
        <Progress part={bars[3]!} paint="red" progress={0.25} y={-80} reverse={true} />
      </Row>
    </Board>
  )
})
