import { distance, type Point, point } from '../geometry/Point'

/** Milliseconds that decide how fast a finger is as it lifts. */
const RECENT = 100
/** Milliseconds. Places closer together than this were felt within one frame, and tell no speed. */
const FRAME = 20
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
    const { places } = this
    const last = places.at(-1)!
    const recent = places.findIndex(({ time }) => now - time <= RECENT)
    if (recent < 0) return point()
    // Of a slow frame only the last place is known: the finger has been on its way there since the place before.
    const before = places.findLastIndex(({ time }) => last.time - time >= FRAME)
    const first = places[Math.max(0, Math.min(recent, before))]!
    const seconds = (last.time - first.time) / 1000
    if (seconds === 0) return point()
    return point((last.at.x - first.at.x) / seconds, (last.at.y - first.at.y) / seconds)
  }

  /** When the finger came to its present place, give or take `reach` pixels. */
  arrivalAt(reach: number): number {
    const { last, places } = this
    const away = places.findLastIndex(({ at }) => distance(at, last) > reach)
    return places[away + 1]!.time
  }
}
