/*
 * Shows the engine's actions in endless loops on one board. The upper row moves equal coins over
 * the same way, each with its own easing; the lower row turns, grows, tints, fades and flies
 * single pictures. The components find their pictures by node name when they start, so the names
 * in the prefab and in the code must agree.
 */
import {
  backOut,
  bezierTo,
  Color,
  Component,
  delay,
  type Easing,
  expoOut,
  fadeTo,
  linear,
  moveBy,
  Node,
  parallel,
  prefab,
  quadIn,
  repeatForever,
  rotateBy,
  runAction,
  scaleTo,
  sequence,
  sineIn,
  tintTo,
} from '@/engine'
import { Board, Row } from '../look/Board'
import { coin, key, star } from '../look/pictures'
import { Line, Picture } from '../look/pieces'

/**
 * Each key serves as the caption, as the coin's node name and as the lookup in Dance, so a new
 * entry here adds a complete line to the board.
 */
const EASINGS: Record<string, Easing> = {
  steady: linear,
  'sine in': sineIn,
  'quad in': quadIn,
  'expo out': expoOut,
  'back out': backOut,
}

/** Starts all motions at once. */
class Dance extends Component {
  override start() {
    // The coins are not children of this node but stand beside it, so the search begins at the
    // parent.
    const { parent } = this.node
    // All loops last 1 + 0.5 + 0.5 = 2 seconds, so the coins stay in step. The way back must undo
    // the 330 exactly, because relative moves would otherwise drift with each round.
    for (const name of Object.keys(EASINGS))
      runAction(
        parent!.find(name)!,
        repeatForever(
          sequence(
            moveBy(1, { x: 330, y: 0 }).easing(EASINGS[name]!),
            delay(0.5),
            moveBy(0.5, { x: -330, y: 0 }),
          ),
        ),
      )
  }
}

class Solo extends Component {
  /**
   * Unlike Dance, searches its own node, which holds the pictures.
   */
  override start() {
    const { node } = this
    runAction(node.find('key')!, repeatForever(rotateBy(2, 360)))
    // The second half returns to scale 1 and white, so the loop closes without a jump.
    runAction(
      node.find('star')!,
      repeatForever(
        sequence(
          parallel(scaleTo(0.5, 1.4), tintTo(0.5, Color.fromHex('8fe05a'))),
          parallel(scaleTo(0.5, 1), tintTo(0.5, Color.WHITE)),
        ),
      ),
    )
    runAction(node.find('coin')!, repeatForever(sequence(fadeTo(0.5, 40), fadeTo(0.5, 255))))
    // The first curve ends at (230, −30), where the second begins; that one ends at (40, −30), the
    // comet's place in the prefab, so the flight closes.
    runAction(
      node.find('comet')!,
      repeatForever(
        sequence(
          bezierTo(1, { x: 60, y: 80 }, { x: 200, y: 80 }, { x: 230, y: -30 }),
          bezierTo(1, { x: 200, y: -60 }, { x: 60, y: -60 }, { x: 40, y: -30 }),
        ),
      ),
    )
  }
}

/**
 * With five easings the lines stand at y 160, 80, 0, −80 and −160, which fits the row's height of
 * 400.
 */
export default prefab(() => (
  <Board title="Actions">
    <Row caption="The same way, bent in time" height={400}>
      <Node>
        <Dance />
      </Node>
      {Object.keys(EASINGS).map((name, place) => [
        <Line text={name} x={-205} y={160 - place * 80} size={26} width={130} />,
        <Picture name={name} frame={coin()} x={-100} y={160 - place * 80} scale={0.8} />,
      ])}
    </Row>
    <Row caption="Turning, growing, fading, flying" height={160}>
      <Node>
        <Solo />
        <Picture name="key" frame={key()} x={-220} />
        <Picture name="star" frame={star()} x={-110} />
        <Picture name="coin" frame={coin()} x={-20} />
        <Picture name="comet" frame={star()} x={40} y={-30} scale={0.6} />
      </Node>
    </Row>
  </Board>
))
