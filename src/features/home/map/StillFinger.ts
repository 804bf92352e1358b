import type { TouchPoint } from '@/display/map'
import { distance, point, screen, Trail } from '@/engine'

/** Pixels of the screen by which a standing finger trembles, and rolls as it lifts. */
const TREMBLE = 12
/**
 * Pixels of the window in a second: the picture is larger on a tablet, but not the hand. A finger that brings something to its goal slows down well below this, even if it
 * lifts in the moment of its arrival; one that sweeps over the screen is faster as it lifts.
 */
const SWEEP = 180

/** Tells a finger that has brought an item to its goal from one that sweeps over the screen. */
export class StillFinger {
  private trail = new Trail(point(), 0)
  /** When the finger was last felt, and when it came upon its present merge partner. */
  private now = 0
  private met = 0
  private partner = ''
  private isZooming = false

  land({ point, lastModified }: TouchPoint): void {
    this.trail = new Trail(point, lastModified)
    this.now = this.met = lastModified
    this.partner = ''
    this.isZooming = false
  }

  /** A second finger has come, which makes the first let go: the player looks around. */
  zoom(): void {
    this.isZooming = true
  }

  /** Also called as it lifts. Its place is measured on the screen: near the edges the map scrolls beneath it. */
  follow({ point, lastModified }: TouchPoint): void {
    this.trail.add(point, lastModified)
    this.now = lastModified
  }

  /** Called with the id of each merge partner that the held item comes upon, or an empty one. */
  meet(partner: string, now: number): void {
    if (partner !== this.partner) this.met = now
    this.partner = partner
  }

  get hasStopped(): boolean {
    return !this.isZooming && distance(this.trail.velocityAt(this.now), point()) < SWEEP * screen.scale
  }

  /** Seconds for which it has stood over this partner. */
  get rest(): number {
    return (this.now - Math.max(this.met, this.trail.arrivalAt(TREMBLE))) / 1000
  }
}
