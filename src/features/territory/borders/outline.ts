import { Tile_H, Tile_W } from '@/core/world'
import type { AllianceTerritoryInfo } from '@/features/world'

/** The way out of a square through one of its sides: `dx` 1 is to the right, `dy` 1 is up the screen. */
export interface Side {
  dx: number
  dy: number
}

/** A straight run of tile edges. */
export interface Piece extends Side {
  /** Its middle, in pixels from the centre of its square. */
  x: number
  y: number
  edges: number
}

/** The square that holds a cell. */
type Holder = (x: number, y: number) => AllianceTerritoryInfo | undefined

/** The owner of land that no alliance may claim. */
export const THRONE_LAND = -1

const SIDES: Side[] = [
  { dx: -1, dy: 1 },
  { dx: 1, dy: -1 },
  { dx: -1, dy: -1 },
  { dx: 1, dy: 1 },
]

/** Rows run along the side; row `width - 1` is the outermost. */
function pieceAt(width: number, { dx, dy }: Side, row: number, first: number, edges: number): Piece {
  const outwards = 2 * (row + 1) - width
  const along = 2 * first + edges - width
  const x = (Tile_W / 4) * (dx * outwards + along)
  const y = (Tile_H / 4) * (dy * outwards - dx * dy * along)
  return { dx, dy, x, y, edges }
}

export const wholeSides = (width: number): Piece[] =>
  SIDES.map(side => pieceAt(width, side, width - 1, 0, width))

/** The edges between the cells that a square holds and land that is not its alliance's, or not its building's. */
export function outline(square: AllianceTerritoryInfo, holder: Holder, of: 'alliance' | 'building'): Piece[] {
  const { x, y, w, owner, buildId } = square
  if (owner === THRONE_LAND) return wholeSides(w)
  const isAllied = (u: number, v: number) => holder(u, v)?.owner === owner
  const isOwn = (u: number, v: number) => isAllied(u, v) && holder(u, v)?.buildId === buildId
  const isInside = of === 'alliance' ? isAllied : isOwn
  const pieces: Piece[] = []
  for (const side of SIDES) {
    const { dx, dy } = side
    // The left end of the row that lies farthest from the side.
    const start = dx === 1 ? { x: x - w + 1, y: y + 1 } : { x, y: dy === 1 ? y + w : y - w + 2 }
    for (let row = 0; row < w; row++) {
      let run = 0
      for (let cell = 0; cell <= w; cell++) {
        const [u, v] = [start.x + dx * row + cell, start.y - dy * row + cell * dx * dy]
        if (cell < w && isOwn(u, v) && !isInside(u + dx, v - dy)) run++
        else if (run > 0) {
          pieces.push(pieceAt(w, side, row, cell - run, run))
          run = 0
        }
      }
    }
  }
  return pieces
}
