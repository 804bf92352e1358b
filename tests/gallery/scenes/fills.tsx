/*
 * Shows sprites of which only a part is drawn: along a line, upwards or around a point. Each
 * sample lays the filled part over a faint copy of the whole picture, so that the missing part can
 * be made out. Most samples are fixed; the last one is a ring whose fill a component advances on
 * each update.
 */
import {
  Component,
  FillType,
  Node,
  prefab,
  ref,
  SizeMode,
  Sprite,
  type SpriteFrame,
  SpriteType,
} from '@/engine'
import { Board, Row } from '../look/Board'
import { coin, groove, key, star } from '../look/pictures'
import { Picture, Plate } from '../look/pieces'

/** Runs around once in four seconds. */
class Countdown extends Component {
  sprite!: Sprite

  override update(dt: number) {
    // The sprite's own fillRange is the clock, so nothing else has to be kept. The remainder
    // carries the surplus into the next round: 0.95 with a dt of 0.4 gives 1.05 and then 0.05.
    this.sprite.fillRange = (this.sprite.fillRange + dt / 4) % 1
  }
}

/**
 * Start and range are fractions of the picture, or of a full turn for radial fills. A negative
 * range runs backwards: start 1 with range -0.3 shows the stretch from 0.7 to 1, while start 0.25
 * with range 0.5 shows the middle half.
 */
interface Part {
  frame: SpriteFrame
  x: number
  type: FillType
  start?: number
  range: number
  /**
   * The point a radial fill turns around, as fractions of the picture; left out, it is the middle.
   */
  center?: { x: number; y: number }
}

/** The whole picture stands faintly behind its part. */
const Filled = ({ frame, x, type, start = 0, range, center = { x: 0.5, y: 0.5 } }: Part) => (
  <Node x={x}>
    <Picture frame={frame} opacity={50} scale={1.2} />
    <Node scale={1.2}>
      <Sprite
        spriteFrame={frame}
        type={SpriteType.Filled}
        fillType={type}
        fillStart={start}
        fillRange={range}
        fillCenter={center}
      />
    </Node>
  </Node>
)

export default prefab(() => {
  // Shared by the sprite and the Countdown that drives it. The sprite starts empty and a quarter
  // turn on from the right, which is the top. Its custom size mode lets the coin take the 160 by
  // 160 of its node.
  const ring = ref(Sprite)
  return (
    <Board title="Filled sprites">
      <Row caption="From the left, and from the right" height={110}>
        <Filled frame={key()} x={-210} type={FillType.Horizontal} range={0.3} />
        <Filled frame={key()} x={-70} type={FillType.Horizontal} range={0.7} />
        <Filled frame={key()} x={70} type={FillType.Horizontal} start={1} range={-0.3} />
        <Filled frame={key()} x={210} type={FillType.Horizontal} start={0.25} range={0.5} />
      </Row>
      <Row caption="From below, and from above" height={110}>
        <Filled frame={star()} x={-210} type={FillType.Vertical} range={0.4} />
        <Filled frame={star()} x={-70} type={FillType.Vertical} range={0.8} />
        <Filled frame={star()} x={70} type={FillType.Vertical} start={1} range={-0.4} />
      </Row>
      <Row caption="Around, from the right or from the top" height={110}>
        <Filled frame={coin()} x={-210} type={FillType.Radial} range={0.1} />
        <Filled frame={coin()} x={-70} type={FillType.Radial} range={0.6} />
        <Filled frame={coin()} x={70} type={FillType.Radial} start={0.25} range={-0.35} />
        <Filled frame={coin()} x={210} type={FillType.Radial} range={0.14} center={{ x: 0, y: 0 }} />
      </Row>
      <Row caption="A countdown" height={180}>
        <Plate frame={groove()} width={180} height={180} />
        <Node width={160} height={160}>
          <Sprite
            ref={ring}
            spriteFrame={coin()}
            sizeMode={SizeMode.Custom}
            type={SpriteType.Filled}
            fillType={FillType.Radial}
            fillStart={0.25}
            fillRange={0}
          />
          <Countdown sprite={ring} />
        </Node>
      </Row>
    </Board>
  )
})
