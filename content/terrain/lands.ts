/** The byte of each land's first frame. */
export const LAND = { desert: 1, snow: 25, paving: 121, lawn: 145 } as const

/** Whether a land covers a tile's corner. Corners have the coordinates whose sum is odd. */
export type Covers = (x: number, y: number) => boolean

/** The frame (from 0) for each set of covered corners: 1 left, 2 top, 4 foot, 8 right. */
const FRAMES = [-1, 3, 0, 4, 2, 7, 13, 9, 1, 12, 5, 10, 6, 8, 11, 14]
const WHOLE = 14

/** The byte of a tile; 0 where the land touches none of its corners. */
export function landByte(land: number, covers: Covers, x: number, y: number): number {
  const corners = +covers(x - 1, y) + 2 * +covers(x, y - 1) + 4 * +covers(x, y + 1) + 8 * +covers(x + 1, y)
  return corners === 0 ? 0 : land + FRAMES[corners]!
}

/** The byte of a tile that the land covers wholly. */
export const wholeTile = (land: number) => land + WHOLE

/** Visits the tiles of a file's rectangle in the order of their bytes. */
export function eachTile(
  { columns, rows }: { columns: number; rows: number },
  visit: (x: number, y: number, index: number) => void,
): void {
  for (let y = 0; y < rows; y++)
    for (let column = 0; column < columns; column++) visit(2 * column + (y % 2), y, y * columns + column)
}
