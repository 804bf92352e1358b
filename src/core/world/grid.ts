// The world map is a staggered grid of diamonds. (x, y) names a tile only where x + y is even; y grows downwards.
// Map pixels start at the upper left corner with y pointing up, so the whole map lies at negative y.

/** A tile's coordinate. */
export interface Coord {
  x: number
  y: number
}

/** Width, height and edge length of a tile's diamond, in pixels. */
export const Tile_W = 160
export const Tile_H = 116
export const Tile_L = Math.hypot(Tile_W / 2, Tile_H / 2)
export const Tile_Count_X = 512
export const Tile_Count_Y = 1024

const [HALF_W, HALF_H] = [Tile_W / 2, Tile_H / 2]
/** Coordinates across and down one province area. */
const [AREA_X, AREA_Y] = [64, 128]

/** The district number of each province area, by `[x / 64][y / 128]`. */
export const ProvinceMatrix: readonly (readonly number[])[] = [
  [1, 2, 3, 4, 5, 6, 7, 8],
  [28, 29, 30, 31, 32, 33, 34, 9],
  [27, 48, 49, 50, 51, 52, 35, 10],
  [26, 47, 60, 61, 62, 53, 36, 11],
  [25, 46, 59, 64, 63, 54, 37, 12],
  [24, 45, 58, 57, 56, 55, 38, 13],
  [23, 44, 43, 42, 41, 40, 39, 14],
  [22, 21, 20, 19, 18, 17, 16, 15],
]

/** The key of the table "district"; undefined off the grid. */
export const districtOf = ({ x, y }: Coord): number | undefined =>
  ProvinceMatrix[Math.floor(x / AREA_X)]?.[Math.floor(y / AREA_Y)]

/** The lines at x = 512 and y = 1024 close the last areas, so they count too. */
export const isAreaBorder = (x: number, y: number): boolean =>
  x >= 0 && y >= 0 && x <= Tile_Count_X && y <= Tile_Count_Y && (x % AREA_X === 0 || y % AREA_Y === 0)

export const isOnGrid = (x: number, y: number): boolean =>
  x >= 0 && y >= 0 && x < Tile_Count_X && y < Tile_Count_Y

/** Whether the pair names a tile. */
export const isTile = (x: number, y: number): boolean => isOnGrid(x, y) && (x + y) % 2 === 0

export const sameCoord = (a: Coord, b: Coord): boolean => a.x === b.x && a.y === b.y

/** The client's key of a tile. Server ids start at 1. */
export const tileIdOf = (x: number, y: number, serverId: number): number =>
  (serverId - 1) * Tile_Count_X * Tile_Count_Y + x * Tile_Count_Y + y

/** The server's number of a tile; `GameTools.getWorldPosByServerPointId` is its inverse. */
export const pointIdOf = ({ x, y }: Coord): number => (Tile_Count_X / 2) * y + Math.floor(x / 2) + 1

/** In map pixels. */
export const tileCentre = ({ x, y }: Coord) => ({ x: HALF_W * (x + 1), y: -HALF_H * (y + 1) })

/** The tile under a map pixel, which may lie off the grid. */
export function tileAt(position: { x: number; y: number }): Coord {
  // The box around a tile with even coordinates; its four corners belong to the diagonal neighbours.
  const x = 2 * Math.floor(position.x / Tile_W)
  const y = 2 * Math.floor((0 - position.y) / Tile_H)
  const centre = tileCentre({ x, y })
  const [right, down] = [position.x - centre.x, centre.y - position.y]
  const isInCorner = Math.abs(right) * HALF_H + Math.abs(down) * HALF_W > HALF_W * HALF_H
  return isInCorner ? { x: x + (right < 0 ? -1 : 1), y: y + (down < 0 ? -1 : 1) } : { x, y }
}

/** The tiles that an object of 1, 4 or 9 tiles covers. Its host tile comes first and is the lowest on the screen. */
export function footprint({ x, y }: Coord, tileArea: number): Coord[] {
  const side = Math.round(Math.sqrt(tileArea))
  return Array.from({ length: side * side }, (_, i) => {
    const [left, right] = [i % side, Math.floor(i / side)]
    return { x: x - left + right, y: y - left - right }
  })
}

/** Pixels from the centre of the host tile up to the centre of the footprint. */
export const liftOf = (tileArea: number): number => (tileArea === 4 ? HALF_H : tileArea === 9 ? Tile_H : 0)
