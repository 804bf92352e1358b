import { delay, fadeIn, fadeOut, type Node, repeatForever, runAction, sequence } from '@/engine'

/** Two nodes share one place for good, with a turn every 4 seconds; `first` begins. */
export function takeTurns(first: Node, second: Node): void {
  first.opacity = 255
  second.opacity = 0
  runAction(first, repeatForever(sequence(fadeOut(1), delay(2), fadeIn(1))))
  runAction(second, repeatForever(sequence(delay(1), fadeIn(1), fadeOut(1), delay(1))))
}
