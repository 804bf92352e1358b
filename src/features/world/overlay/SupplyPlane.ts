import type { Coord } from '@/core/world'
import type { Node, Point } from '@/engine'
import { FlyingPlane } from '@/ui/worldMap/FlyingPlane'
import { getNodePosByMapPos } from './frame'

/** Counter-clockwise turns of a picture that points left, for legs that run down, left, up and right. */
const HEADINGS = [90, 0, -90, 180]

/** The air drop's plane on the overlay's small map. */
export class SupplyPlane extends FlyingPlane {
  airPlaneNode!: Node

  protected get plane(): Node {
    return this.airPlaneNode
  }

  protected placeOf(tile: Coord): Point {
    return getNodePosByMapPos(tile)
  }

  protected PlayAirPlaneAnime(index: number): void {
    this.plane.active = index >= 0
    if (index >= 0) this.plane.angle = HEADINGS[Math.min(index, HEADINGS.length - 1)]!
  }
}
