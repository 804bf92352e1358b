import { X } from '@/framework/errors'
import { type TerrainLayer, TerrainTileFlags } from './TerrainLayer'

/** The corners of a tile that touch land. */
export const TerrainDirectFlags = {
  None: 0,
  LeftTop: 1,
  RightTop: 2,
  LeftBottom: 4,
  RightBottom: 8,
  ALL: 15,
} as const

const { Left, LeftTop, Top, RightTop, Right, RightBottom, Bottom, LeftBottom } = TerrainTileFlags

/** The neighbours that touch each corner. */
const CORNERS = [
  [TerrainDirectFlags.LeftTop, Left | LeftTop | Top],
  [TerrainDirectFlags.RightTop, Top | RightTop | Right],
  [TerrainDirectFlags.RightBottom, Right | RightBottom | Bottom],
  [TerrainDirectFlags.LeftBottom, Left | LeftBottom | Bottom],
] as const

/** From the neighbours that are land to the corners that touch it. */
export const convertoDirectFlags = (tileFlags = 0): number =>
  CORNERS.reduce((corners, [corner, around]) => corners | (tileFlags & around ? corner : 0), 0)

/** The picture for each set of corners; none for no corner. Only their number counts. */
export const TileImageNames: readonly (string | undefined)[] = Array.from({ length: 16 }, (_, corners) => {
  const count = [1, 2, 4, 8].filter(corner => corners & corner).length
  return [undefined, 'sea', 'sand', 'sand', 'land1'][count]
})

/** The corners as they lie, for a look at them: "O" touches land. */
export function getDirectFlagsText(corners: number): { row1: string; row2: string } {
  const sign = (corner: number) => (corners & corner ? 'O' : '.')
  return {
    row1: sign(TerrainDirectFlags.LeftTop) + sign(TerrainDirectFlags.RightTop),
    row2: sign(TerrainDirectFlags.LeftBottom) + sign(TerrainDirectFlags.RightBottom),
  }
}

export function trace(layer: TerrainLayer, col: number, row: number): void {
  const { row1, row2 } = getDirectFlagsText(convertoDirectFlags(layer.getResult(col, row)))
  X.log(`${row1}\n${row2}`)
}
