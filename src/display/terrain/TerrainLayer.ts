/** Bits of the neighbours that are land, named in a frame that is turned by 45 degrees against the screen. */
export const TerrainTileFlags = {
  None: 0,
  LeftTop: 1,
  Top: 2,
  RightTop: 4,
  Right: 8,
  RightBottom: 16,
  Bottom: 32,
  LeftBottom: 64,
  Left: 128,
  Center: 256,
  Full: 511,
} as const

const { LeftTop, Top, RightTop, Right, RightBottom, Bottom, LeftBottom, Left, Full, None } = TerrainTileFlags

/** Columns and rows to each neighbour. */
const NEIGHBOURS = [
  [LeftTop, -2, 0],
  [Top, -1, -1],
  [RightTop, 0, -2],
  [Right, 1, -1],
  [RightBottom, 2, 0],
  [Bottom, 1, 1],
  [LeftBottom, 0, 2],
  [Left, -1, 1],
] as const

/** The land of a staggered diamond grid, whose cells are the positions with an even sum of column and row. */
export class TerrainLayer {
  private readonly land = new Set<number>()

  constructor(
    readonly rows: number,
    readonly cols: number,
  ) {}

  setCell(col: number, row: number, notEmpty = true): void {
    if ((col + row) % 2 !== 0) return
    if (notEmpty) this.land.add(key(col, row))
    else this.land.delete(key(col, row))
  }

  /** `Full` for land, else the bits of the neighbours that are. Positions outside the grid have neighbours too. */
  getResult(col: number, row: number): number {
    if (this.land.has(key(col, row))) return Full
    let flags: number = None
    for (const [flag, right, down] of NEIGHBOURS)
      if (this.land.has(key(col + right, row + down))) flags |= flag
    return flags
  }
}

const key = (col: number, row: number) => row * 65_536 + col
