import {
  type Animation,
  backOut,
  delay,
  moveTo,
  type Node,
  type ParticleSystem,
  type Point,
  parallel,
  rotateTo,
  runAction,
  type Sprite,
  scaleTo,
  sequence,
  sineIn,
  stopAllActions,
} from '@/engine'
import { ComponentBase } from '@/framework/component'
import { showFace } from './faces'

/** Seconds of the halves of a flip, and of each way of a shuffle. */
const RISE = 0.14
const FALL = 0.24
const WAY = 0.4
export const FLIP_TIME = RISE + FALL
export const SHUFFLE_TIME = 2 * WAY

/** One card of the board. Its node keeps its place and takes the taps, while its body turns and travels. */
export class FlipCard extends ComponentBase {
  body!: Node
  back!: Node
  front!: Node
  icon!: Sprite
  /** Circles the card when it is part of a paying line. */
  circle!: Animation
  sparks!: ParticleSystem

  /** Shows a face at once, or the back for none. Any flip or shuffle under way ends here. */
  lay(face: number | undefined): void {
    stopAllActions(this.body)
    this.body.setScale(1, 1)
    this.body.position = { x: 0, y: 0 }
    this.body.angle = 0
    this.showSide(face)
    if (face) showFace(this.icon, face)
  }

  flip(face: number, wait: number): void {
    this.lay(undefined)
    showFace(this.icon, face)
    const reveal = this.cpnCallFunc(() => {
      this.showSide(face)
      this.sparks.restart()
    })
    const rise = parallel(scaleTo(RISE, 0, 1.22).easing(sineIn), rotateTo(RISE, 6))
    const fall = parallel(scaleTo(FALL, 1, 1).easing(backOut), rotateTo(FALL, 0))
    runAction(this.body, sequence(delay(wait), rise, reveal, fall))
  }

  /** Turns face down, slides onto the pile at a point of the board, and is dealt back. */
  shuffle(pile: Point, tilt: number): void {
    this.lay(undefined)
    const there = { x: pile.x - this.node.x, y: pile.y - this.node.y }
    const slide = (to: Point, angle: number) =>
      parallel(moveTo(WAY, to).easing(backOut), rotateTo(WAY, angle))
    runAction(this.body, sequence(slide(there, tilt), slide({ x: 0, y: 0 }, 0)))
  }

  celebrate(): void {
    this.circle.play()
    this.sparks.restart()
    runAction(this.body, sequence(scaleTo(0.15, 1.14), scaleTo(0.35, 1).easing(backOut)))
  }

  private showSide(face: number | undefined) {
    this.front.active = Boolean(face)
    this.back.active = !face
  }
}
