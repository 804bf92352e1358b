import { distance, type Point, point } from '../geometry/Point'

/** Milliseconds that decide how fast a finger is as it lifts. */
const RECENT = 100
/** Milliseconds after which a place is forgotten. */
const KEPT = 1000

/** Where a finger has been, with the times at which the screen felt it. Frames that come late don't blur them. */
export class Trail {
  private places: { at: Point; time: number }[]

  constructor(start: Point, time: number) {
    this.places = [{ at: start, time }]
  }

  get last(): Point {
    return this.places.at(-1)!.at
  }

  add(at: Point, time: number): void {
    this.places.push({ at, time })
    // One older place stays, so that a finger that rests for long is known to have come.
    const old = this.places.findLastIndex(place => time - place.time > KEPT)
    if (old > 0) this.places = this.places.slice(old)
  }

  /** In pixels a second; zero if the finger rested before it lifted. */
  velocityAt(now: number): Point {
    const since = now - RECENT
    const next = this.places.findIndex(place => place.time >= since)
    const [before, first, last] = [this.places[next - 1], this.places[next], this.places.at(-1)!]
    if (!first) return point()
    // A slow frame leaves only its last place: the finger has been on its way there since the one before.
    const [from, left] = before ? [since, (first.time - since) / (first.time - before.time)] : [first.time, 0]
    const seconds = (last.time - from) / 1000
    if (seconds === 0) return point()
    const wayOn = (axis: 'x' | 'y') =>
      last.at[axis] - first.at[axis] + left * (first.at[axis] - (before ?? first).at[axis])
    return point(wayOn('x') / seconds, wayOn('y') / seconds)
  }

  /** When the finger came to its present place, give or take `reach` pixels. */
  arrivalAt(reach: number): number {
    const { last, places } = this
    const away = places.findLastIndex(({ at }) => distance(at, last) > reach)
    return places[away + 1]!.time
  }
}
