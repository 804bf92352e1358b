/*
 * Narrows one side to nothing, then widens the other, in 0.4 seconds altogether.
 */
import {
  backOut,
  delay,
  hide,
  type Node,
  runAction,
  scaleTo,
  sequence,
  sineIn,
  stopAllActions,
} from '@/engine'

const HALF = 0.2

/** A card turns over from one side to another. */
export function turnCard(from: Node, to: Node): void {
  for (const side of [from, to]) {
    side.active = true
    // A turn begun earlier would otherwise go on scaling or hiding these sides.
    stopAllActions(side)
  }
  from.setScale(1, 1)
  runAction(from, sequence(scaleTo(HALF, 0, 1).easing(sineIn), hide()))
  to.setScale(0, 1)
  runAction(to, sequence(delay(HALF), scaleTo(HALF, 1, 1).easing(backOut)))
}
