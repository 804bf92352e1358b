import type { Point } from '../geometry/Point'
import { host } from '../host/Host'
import type { Node } from '../node/Node'

/** A finger on the screen. Its points are measured on the screen in design pixels, origin lower left. */
export class Touch {
  readonly startPoint: Point
  prevPoint: Point
  /** When the finger last landed, moved or lifted, in milliseconds. */
  lastModified: number
  readonly startPointCaptured = true
  /** The control that follows this finger now, such as a list being scrolled; no other may take it over. */
  takenBy: Node | null = null

  constructor(
    readonly id: number,
    public point: Point,
    readonly startTime = host().now(),
  ) {
    this.lastModified = startTime
    this.startPoint = point
    this.prevPoint = point
  }

  /** @internal */
  moveTo(point: Point, time: number): void {
    this.prevPoint = this.point
    this.point = { x: point.x, y: point.y }
    this.lastModified = time
  }
}
