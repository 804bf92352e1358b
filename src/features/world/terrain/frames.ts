// The pictures that the bytes of the terrain files stand for.
import { Tile_Count_X, Tile_Count_Y } from '@/core/world'

const numbered = (first: number, names: string[]) => names.map((name, i) => [first + i, name] as const)

const LANDS = { desert: 1, snow: 25, th1: 121, th2: 145, water: 338 }
const framesOf = (land: string) =>
  Array.from({ length: 15 }, (_, i) => `wm_tile_${land}_${String(i + 1).padStart(2, '0')}`)

/** Floors and throne ground: frames of "texture/world_1". */
export const TerrainTileMap: Readonly<Record<number, string | undefined>> = Object.fromEntries(
  Object.entries(LANDS).flatMap(([land, first]) => numbered(first, framesOf(land))),
)

const WINTER = 'wc1 wc2 wc3 wc4 wc5 wc6 wc7 wc8 wc9'
const UNITS = `1 10 11 12 13 14 15 16 17 18 19 20 21 22 23 27 28 29 30 31 32 33 34 35 39 4 40 41 42 43 44 45 46 47 48 7 8 9 ${WINTER}`
const FOOTERS = `1 11 13 14 2 20 24 25 26 27 28 29 3 31 36 37 38 48 5 6 7 ${WINTER}`
const named = (prefix: string, suffixes: string) => suffixes.split(' ').map(suffix => prefix + suffix)

/** What stands or lies on the floor: frames of "texture/world_2". */
export const FloorMap: Readonly<Record<number, { name: string; scale: number } | undefined>> =
  Object.fromEntries(
    [...numbered(53, named('wm_units_', UNITS)), ...numbered(101, named('wm_footer_', FOOTERS))].map(
      ([key, name]) => [key, { name, scale: 1 }],
    ),
  )

const SHORE = [
  [347, 0, 0, 0, 0, 0, 339, 352],
  [352, 341, 0, 0, 0, 0, 0, 349],
]
/** A shore around the map, 8 columns by 16 rows. Its middle columns and rows repeat along the edges. */
export const WaterBorderTiles: readonly number[] = [
  [352, 352, 352, 352, 352, 352, 352, 352],
  [352, 348, 348, 348, 348, 348, 348, 352],
  [352, 342, 338, 338, 338, 338, 338, 349],
  ...[SHORE, SHORE, SHORE, SHORE, SHORE].flat(),
  [347, 340, 340, 340, 340, 340, 344, 352],
  [352, 346, 346, 346, 346, 346, 346, 352],
  [352, 352, 352, 352, 352, 352, 352, 352],
].flat()

const BAND = 3

/** The floor of a cell if the map had that shore. The scene draws none. */
export function tryReplaceWaterBorderTile(row: number, col: number, tile: number): number {
  const inTemplate = (index: number, count: number, size: number) => {
    if (index < BAND) return index
    return index >= count - BAND ? index - count + size : BAND + ((index - BAND) % (size - 2 * BAND))
  }
  const column = inTemplate(Math.floor(col / 2), Tile_Count_X / 2, 8)
  return WaterBorderTiles[8 * inTemplate(row, Tile_Count_Y, 16) + column] || tile
}
