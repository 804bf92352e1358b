// How the game names its tiles: cells of land → corners that touch land → picture key.
// Columns run to the right and rows downwards, in half tiles, so that column + row is always even.
import type { Point } from '../core'

const LEFT = 1
const TOP = 2
const FOOT = 4
const RIGHT = 8
const NEIGHBOURS = [
  // the first four share an edge and so two corners, the others one corner
  [-1, -1, LEFT + TOP],
  [1, -1, RIGHT + TOP],
  [1, 1, RIGHT + FOOT],
  [-1, 1, LEFT + FOOT],
  [-2, 0, LEFT],
  [0, -2, TOP],
  [2, 0, RIGHT],
  [0, 2, FOOT],
]
type IsLand = (column: number, row: number) => boolean
/** Which corners of a position touch land: the sum of 1 left, 2 top, 4 foot, 8 right. */
export function corners(isLand: IsLand, column: number, row: number) {
  if (isLand(column, row)) return 15
  return NEIGHBOURS.reduce((sum, [dx, dy, bits]) => (isLand(column + dx, row + dy) ? sum | bits : sum), 0)
}
const count = (bits: number) => [LEFT, TOP, FOOT, RIGHT].filter(bit => bits & bit).length
/** The game's key for a position: by the number of corners that touch land. */
export const tileKey = (isLand: IsLand, column: number, row: number) =>
  [null, 'hm_sea', 'hm_sand', 'hm_sand', 'hm_land1'][count(corners(isLand, column, row))]

const EDGES = NEIGHBOURS.slice(0, 4)
export type Tile = [key: string, column: number, row: number]
/** Everything that the game draws around and on the land, in its order: [key, column, row]. */
export function layTiles(isLand: IsLand, positions: Point[]): Tile[] {
  const key = (column: number, row: number) => tileKey(isLand, column, row)
  const coast: Tile[] = []
  const grass: Tile[] = []
  for (const [column, row] of positions) {
    const own = key(column, row)
    const besideSand = () => EDGES.some(([dx, dy]) => key(column + dx, row + dy) === 'hm_sand')
    if (own === 'hm_land1') grass.push([column % 2 ? 'hm_land2' : 'hm_land1', column, row])
    else if (own || besideSand()) coast.push([own || 'hm_sea', column, row])
  }
  return [...coast, ...grass]
}
