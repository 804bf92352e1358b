import { type Point, point } from '../geometry/Point'
import type { Touch } from '../touch/Touch'

/** Milliseconds of a drag that decide how fast the list glides on. */
const RECENT = 100

/** A finger that pulls a list, followed in the space of the list's view; ways and speeds are those of the offset. */
export class Drag {
  private readonly places: { at: Point; time: number }[]

  /** `start` is where the finger landed. */
  constructor(
    readonly touch: Touch,
    start: Point,
  ) {
    this.places = [{ at: start, time: touch.startTime }]
  }

  /** Returns the way since the last call. */
  moveTo(at: Point): Point {
    const last = this.places.at(-1)!.at
    this.places.push({ at, time: this.touch.lastModified })
    return point(last.x - at.x, at.y - last.y)
  }

  /** The release velocity in pixels a second; zero if the finger rested before lifting. */
  get speed(): Point {
    const now = this.touch.lastModified
    const recent = this.places.filter(place => now - place.time <= RECENT)
    const [first, last] = [recent[0], recent.at(-1)]
    if (!first || !last || first.time === last.time) return point()
    const seconds = (last.time - first.time) / 1000
    return point((first.at.x - last.at.x) / seconds, (last.at.y - first.at.y) / seconds)
  }
}
