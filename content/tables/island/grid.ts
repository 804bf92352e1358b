/**
 * The home grid is staggered: a cell (x, y) has x + y even, and blocks of cells run along the diagonals.
 * Along them the island is plain: `right` counts cells down to the right from its top, `left` down to the
 * left, each from 0 to 27.
 */
export const block = (right: number, left: number, width: number, height: number) => ({
  pos_x: 28 + right - left,
  pos_y: right + left,
  width,
  height,
})

/** Cells along one side of an area, and the first row and column of areas that are land. */
export const AREA_SIDE = 4
export const FIRST_LAND = 4
export const LAST_LAND = 10

/** Areas that the map's southern bay and cove fill. */
const FLOODED = [907, 908, 1005, 1006, 1007, 1008]

export const isLand = (row: number, column: number) =>
  Math.min(row, column) >= FIRST_LAND &&
  Math.max(row, column) <= LAST_LAND &&
  !FLOODED.includes(100 * row + column)
