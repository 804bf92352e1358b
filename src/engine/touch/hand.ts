import type { Point } from '../geometry/Point'
import type { Node } from '../node/Node'
import { ownRect, toWorld } from '../node/space'
import { worldToScreen } from '../render/Camera'
import { touches } from './Touches'

let lastId = 1000

/** A player's finger, for tests: `press(card).move(0, 200).lift()`. It touches what lies on top, as a real one. */
export class Finger {
  private readonly id = ++lastId

  constructor(private point: Point) {
    touches.down(this.id, point)
  }

  /** Moves the finger by these design pixels, to the right and up. */
  move(x: number, y: number): this {
    this.point = { x: this.point.x + x, y: this.point.y + y }
    touches.move(this.id, this.point)
    return this
  }

  lift(): void {
    touches.up(this.id, this.point)
  }
}

export function middleOnScreen(node: Node): Point {
  const { x, y, width, height } = ownRect(node)
  return worldToScreen(node, toWorld(node, { x: x + width / 2, y: y + height / 2 }))
}

/** Puts a finger on the middle of a node. */
export const press = (node: Node): Finger => new Finger(middleOnScreen(node))

export const tap = (node: Node): void => press(node).lift()

/** Presses a node, moves by each step in turn and lifts: `drag(list, { x: 0, y: 300 })`. */
export function drag(node: Node, ...steps: Point[]): void {
  const finger = press(node)
  for (const step of steps) finger.move(step.x, step.y)
  finger.lift()
}
