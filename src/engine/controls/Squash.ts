import type { Node } from '../node/Node'
import { Activity, Phase } from '../time/activities'

/** Seconds from one size to the other. */
const DURATION = 0.08

/**
 * Shrinks a pressed button's face and restores it. It stops for good once other code scales the node, so that handlers
 * and actions can do so.
 */
export class Squash extends Activity {
  readonly phase = Phase.Action
  down = true
  private readonly rest: readonly [x: number, y: number]
  private last: readonly [x: number, y: number]
  /** 0 at rest, 1 when pressed in. */
  private depth = 0

  constructor(
    node: Node,
    private readonly scale: number,
  ) {
    super(node)
    this.rest = this.last = [node.scaleX, node.scaleY]
  }

  step(dt: number): void {
    const way = dt / DURATION
    this.show(this.down ? Math.min(1, this.depth + way) : Math.max(0, this.depth - way))
    if (!this.down && this.depth === 0) this.ended = true
  }

  /** Ends at rest at once. */
  drop(): void {
    this.show(0)
    this.end()
  }

  private show(depth: number) {
    const { node, last, rest } = this
    if (node.scaleX !== last[0] || node.scaleY !== last[1]) {
      this.end()
      return
    }
    this.depth = depth
    const factor = 1 - depth * (1 - this.scale)
    this.last = [rest[0] * factor, rest[1] * factor]
    node.setScale(...this.last)
  }
}
