import { GameConst } from '@/core/const'
import { type Point, point } from '@/engine'

// The home map is a lattice of diamonds. A cell's centre has an even x + y; a step of x is half a tile to the right,
// a step of y half a tile down.

const HALF_WIDTH = (GameConst.BW * GameConst.MS) / 2
const HALF_HEIGHT = (GameConst.BH * GameConst.MS) / 2

/** One number for a cell: (24, 36) is 24036. The player's state keeps all cells by it. */
export const getPosIdByMapPos = (x: number, y: number): number => 1000 * Math.floor(x) + Math.floor(y)

export const getMapPosByPosId = (posId: number): Point => point(Math.floor(posId / 1000), posId % 1000)

/** The cells of an item whose top cell is given: its width runs down to the right, its height down to the left. */
export const getMapPosList = (x: number, y: number, width: number, height: number): number[] =>
  getMapVecPosList(x, y, width, height).map(cell => getPosIdByMapPos(cell.x, cell.y))

export function getMapVecPosList(x: number, y: number, width: number, height: number): Point[] {
  const cells: Point[] = []
  for (let left = 0; left < height; left++)
    for (let right = 0; right < width; right++) cells.push(point(x - left + right, y + left + right))
  return cells
}

/** Where a cell's centre lies in the home map's container. */
export const getNodePos = ({ x, y }: Point): Point => point((x + 1) * HALF_WIDTH, -(y + 1) * HALF_HEIGHT)

/** The cell under a point of the home map's container. */
export function getMapPos({ x, y }: Point): Point {
  const column = 2 * Math.floor(x / (2 * HALF_WIDTH))
  const row = 2 * Math.floor(-y / (2 * HALF_HEIGHT))
  // From the middle of a box around one diamond; the box's corners belong to the four neighbours.
  const right = x / HALF_WIDTH - column - 1
  const down = -y / HALF_HEIGHT - row - 1
  if (Math.abs(right) + Math.abs(down) <= 1) return point(column, row)
  return point(column + (right < 0 ? -1 : 1), row + (down < 0 ? -1 : 1))
}

/** What stands further down is drawn on top. */
export const getBaseItemZIndexByMapPos = ({ y }: Point, offset = 0): number => 10 * (y + Math.max(0, offset))
