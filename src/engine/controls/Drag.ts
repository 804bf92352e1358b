import { type Point, point } from '../geometry/Point'
import type { Touch } from '../touch/Touch'
import { Trail } from '../touch/Trail'

/** A finger that pulls a list, followed in the space of the list's view; ways and speeds are those of the offset. */
export class Drag {
  private readonly trail: Trail

  /** `start` is where the finger landed. */
  constructor(
    readonly touch: Touch,
    start: Point,
  ) {
    this.trail = new Trail(start, touch.startTime)
  }

  /** Returns the way since the last call. */
  moveTo(at: Point): Point {
    const { last } = this.trail
    this.trail.add(at, this.touch.lastModified)
    return point(last.x - at.x, at.y - last.y)
  }

  /** The release velocity in pixels a second; zero if the finger rested before lifting. */
  get speed(): Point {
    const { x, y } = this.trail.velocityAt(this.touch.lastModified)
    return point(-x, y)
  }
}
