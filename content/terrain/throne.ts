// The park around the throne: a lawn, paved squares for the throne and its four towers, and stepping stones between them.
import { THRONE_FILE } from '@/core/world'
import { type Covers, eachTile, LAND, landByte } from './lands'

/** The throne's tile, and how far its towers stand from it; the table "throne" says the same. */
const THRONE = { x: 256, y: 512 }
const TOWERS = { x: 20, y: 40 }

/** The middle of a square, relative to the throne's tile, and its radius in coordinates. */
type Square = [x: number, y: number, radius: number]

// All shapes are squares of the grid, because only shores along its diagonals are smooth. Buildings rise from their
// host tile, so their squares lie above it.
const toAllTowers = (x: number, y: number, radius: number): Square[] =>
  [-1, 1].flatMap((side): Square[] => [
    [side * x, -1, radius],
    [0, side * y - 1, radius],
  ])
const PAVING: Square[] = [
  [0, -2, 7],
  ...toAllTowers(TOWERS.x, TOWERS.y, 4),
  ...[14, 20, 26, 32].flatMap(y => toAllTowers(12, y, 2)),
]
const LAWN: Square[] = [[0, -2, 29], ...toAllTowers(TOWERS.x, TOWERS.y, 14)]

/** The distance to the nearest square; at most 1 within one of them. */
function distance(squares: Square[], x: number, y: number): number {
  let least = Number.POSITIVE_INFINITY
  for (const square of squares) {
    const here = (Math.abs(x - square[0]) + Math.abs(y - square[1])) / square[2]
    if (here < least) least = here
  }
  return least
}

export const isPaved: Covers = (x, y) => Math.abs(x) < 30 && distance(PAVING, x, y) <= 1
export const parkDistance = (x: number, y: number) => distance(LAWN, x, y)
const isLawn: Covers = (x, y) => parkDistance(x, y) <= 1

export function throneFile(): Uint8Array {
  const { columns, rows, pages, left, top } = THRONE_FILE
  const bytes = new Uint8Array(columns * rows * pages)
  eachTile(THRONE_FILE, (pageX, pageY, index) => {
    const [x, y] = [left + pageX - THRONE.x, top + pageY - THRONE.y]
    bytes[index] = landByte(LAND.paving, isPaved, x, y)
    bytes[index + columns * rows] = landByte(LAND.lawn, isLawn, x, y)
  })
  return bytes
}
