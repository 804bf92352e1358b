import type { Position } from '#/protocol/core'
import { Tile_Count_X, Tile_Count_Y, Tile_H, Tile_W } from '@/core/world'

/** Nothing stands this near the edge. */
const MARGIN = 3

/** Whether the coordinates name a tile on which something may stand. */
export const isInside = ({ x, y }: Position): boolean =>
  (x + y) % 2 === 0 && Math.min(x, y) >= MARGIN && x < Tile_Count_X - MARGIN && y < Tile_Count_Y - MARGIN

/** The distance between two places in map pixels. */
export const distance = (a: Position, b: Position): number =>
  Math.hypot(((a.x - b.x) * Tile_W) / 2, ((a.y - b.y) * Tile_H) / 2)

export const nearest = <Place extends Position>(to: Position, places: Place[]): Place | undefined =>
  places.toSorted((a, b) => distance(a, to) - distance(b, to))[0]

/** The first tile that fits, searching outwards from a place in growing squares. */
export function firstAround(centre: Position, fits: (place: Position) => boolean): Position {
  for (let ring = 0; ring < Tile_Count_Y; ring++) {
    for (let dy = -ring; dy <= ring; dy++) {
      const step = Math.abs(dy) === ring ? 1 : 2 * ring
      for (let dx = -ring; dx <= ring; dx += step) {
        const place = { x: centre.x + dx, y: centre.y + dy }
        if (isInside(place) && fits(place)) return place
      }
    }
  }
  throw new Error('The world map is full')
}
