import { distance, type Point, point } from '@/engine'

/** A finger that trembles by so many pixels of the map is still. */
const TREMBLE = 8
/** A slow frame counts as so many seconds: on a busy phone the last touches come late. */
const SLOWEST_FRAME = 0.05

/** How long the finger that drags an item has rested over its merge partner. */
export class StillFinger {
  private place: Point = point()
  private time = 0
  private partner = ''
  /** The longest rest over this partner, in seconds: as a finger lifts, it rolls by some pixels. */
  longest = 0

  land(place: Point): void {
    this.partner = ''
    this.longest = 0
    this.rest(place)
  }

  moveTo(place: Point): void {
    if (distance(this.place, place) > TREMBLE) this.rest(place)
  }

  /** Called each frame with the id of the present partner, or an empty one. */
  passTime(dt: number, partner: string): void {
    if (partner !== this.partner) this.longest = 0
    this.partner = partner
    this.time += Math.min(dt, SLOWEST_FRAME)
    this.longest = Math.max(this.longest, this.time)
  }

  private rest(place: Point) {
    this.place = place
    this.time = 0
  }
}
