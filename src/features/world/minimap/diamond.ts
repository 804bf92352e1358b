// The minimap draws the world as a diamond around its origin: (0, 0) is the top corner and x runs down to the right.
import { type Coord, Tile_Count_X, Tile_Count_Y } from '@/core/world'
import { type Point, point } from '@/engine'
import { nearestTile } from '../search/nearestTile'

/** Width and height of one province's diamond. */
export const areaW = 172
export const areaH = 117
/** Along each edge of the world. */
export const PROVINCES = 8

export function changeCoordToMiniPt({ x, y }: Coord): Point {
  const [u, v] = [x / Tile_Count_X - 0.5, 0.5 - y / Tile_Count_Y]
  return point((PROVINCES / 2) * areaW * (u + v), (PROVINCES / 2) * areaH * (v - u))
}

export function changeMiniPtToCoord({ x, y }: Point): Coord {
  const [a, b] = [x / (PROVINCES * areaW), y / (PROVINCES * areaH)]
  return nearestTile((a - b + 0.5) * Tile_Count_X, (0.5 - a - b) * Tile_Count_Y)
}
