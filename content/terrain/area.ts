// The piece of ground that repeats over the map: meadow with deserts and snowfields, woods and mountains on them.
import { AREA_FILE, areaIndex, isAreaBorder } from '@/core/world'
import { eachTile, LAND, landByte, wholeTile } from './lands'
import { isPaved, parkDistance } from './throne'

const WIDTH = 2 * AREA_FILE.columns
const HEIGHT = AREA_FILE.rows
/** Coordinates of meadow around the middle of the piece's left edge, where provinces have their centres. */
const TOWN = 9
const LAYER = AREA_FILE.columns * AREA_FILE.rows

/** The bytes of small, middle and large scenery by floor; `FloorMap` of the client names their pictures. */
// biome-ignore format: a table
const SCENERY: Record<number, Record<'woods' | 'mountains', number[][]>> = {
  0: {
    woods: [[53, 80, 86, 102, 107, 109, 114, 116], [54, 81, 87], [55, 82, 88]],
    mountains: [[56, 83, 72, 103], [57, 84], [58, 85]],
  },
  [wholeTile(LAND.desert)]: {
    woods: [[68, 77, 78, 106], [70, 79], [61]],
    mountains: [[59, 75], [60, 89], [61]],
  },
  [wholeTile(LAND.snow)]: {
    woods: [[91, 99, 124, 123], [92], [93]],
    mountains: [[94, 97], [95], [96]],
  },
}
/** Has no picture, yet blocks its tile: it lies under the large scenery of a neighbour. */
const COVERED = 100
/** How many tiles in a thousand try to get small, middle and large scenery. */
const CHANCES = [230, 70, 30]

export function areaFile(seed: number): Uint8Array {
  const bytes = new Uint8Array(LAYER * AREA_FILE.layers)
  const climate = climateOf(seed)
  eachTile(AREA_FILE, (x, y, index) => {
    bytes[index] =
      landByte(LAND.desert, (x, y) => climate(x, y) > 0.15, x, y) ||
      landByte(LAND.snow, (x, y) => climate(x, y) < -0.2, x, y)
  })
  for (const size of [2, 1, 0]) scatter(bytes, size, seed)
  return bytes
}

/** Hot above 0, cold below. The throne's park, on the piece's corner, stays mild, as do the provinces' centres. */
function climateOf(seed: number) {
  // A tile's corners lie up to one coordinate beyond the piece.
  const known = new Float64Array((WIDTH + 2) * (HEIGHT + 2)).fill(Number.NaN)
  const [zones, patches] = [hills(seed, 8, 10), hills(seed + 1, 20, 28)]
  return (x: number, y: number) => {
    const key = (x + 1) * (HEIGHT + 2) + y + 1
    if (Number.isNaN(known[key])) {
      const heat = 0.75 * zones(x, y) + 0.25 * patches(x, y) - 0.5
      const right = offset(x, WIDTH)
      const fromTown = Math.hypot(right, offset(y + HEIGHT / 2, HEIGHT)) / TOWN
      const remoteness = Math.min(parkDistance(right, offset(y, HEIGHT)), fromTown)
      known[key] = heat * Math.min(1, Math.max(0, 3 * (remoteness - 1)))
    }
    return known[key]!
  }
}

/** Scenery keeps a free ring around it: pictures of one batch have no order among themselves. */
function scatter(bytes: Uint8Array, size: number, seed: number) {
  const things = bytes.subarray(LAYER, 2 * LAYER)
  const [thickness, rocks] = [hills(seed + 2, 10, 14), hills(seed + 3, 8, 12)]
  eachTile(AREA_FILE, (x, y, index) => {
    const scenery = SCENERY[bytes[index]!]
    // The cheap questions first: they answer for most tiles.
    if (!scenery || things[index] !== 0 || isAreaBorder(x, y)) return
    const tried = (dice(seed + 10 + size, x, y) * 1000) / CHANCES[size]!
    if (tried >= 2 || tried >= 2 * thickness(x, y)) return
    const covered = around(x, y, size === 0 ? 0 : 2).filter(([u, v]) => size === 2 || (u !== x && v < y))
    const isClear = ([u, v]: Tile) => !isAreaBorder(u, v) && bytes[areaIndex(u, v)] === bytes[index]
    const isFree = ([u, v]: Tile) =>
      things[areaIndex(u, v)] === 0 && !isPaved(offset(u + 1, WIDTH), offset(v, HEIGHT))
    if (!covered.every(isClear) || !around(x, y, size === 0 ? 2 : 4).every(isFree)) return
    for (const [u, v] of covered) things[areaIndex(u, v)] = COVERED
    const isRocky = 0.5 * rocks(x, y) + 0.5 * dice(seed + 4, x, y) > 0.56
    const choices = scenery[isRocky ? 'mountains' : 'woods'][size]!
    things[index] = choices[Math.floor(dice(seed + 5, x, y) * choices.length)]!
  })
}

type Tile = [x: number, y: number]

/** The diamond of tiles within `reach` coordinates, wrapped around the piece's edges. */
function around(x: number, y: number, reach: number): Tile[] {
  const tiles: Tile[] = []
  for (let down = -reach; down <= reach; down++)
    for (let right = Math.abs(down) - reach; right <= reach - Math.abs(down); right += 2)
      tiles.push([wrap(x + right, WIDTH), wrap(y + down, HEIGHT)])
  return tiles
}

const wrap = (value: number, period: number) => ((value % period) + period) % period

/** How far it is from the nearest edge of the piece, with its sign. */
const offset = (value: number, period: number) => wrap(value + period / 2, period) - period / 2

/** Smooth values from 0 to 1, with so many hills across and down the piece. They join at its edges. */
function hills(seed: number, across: number, down: number) {
  // From one hill before the piece to one behind it.
  const heights = Array.from({ length: (across + 3) * (down + 3) }, (_, i) =>
    dice(seed, wrap((i % (across + 3)) - 1, across), wrap(Math.floor(i / (across + 3)) - 1, down)),
  )
  return (x: number, y: number): number => {
    const u = (x / WIDTH) * across
    const v = (y / HEIGHT) * down
    const left = Math.floor(u)
    const top = Math.floor(v)
    const here = (top + 1) * (across + 3) + left + 1
    const below = here + across + 3
    return blend(
      blend(heights[here]!, heights[here + 1]!, u - left),
      blend(heights[below]!, heights[below + 1]!, u - left),
      v - top,
    )
  }
}

const blend = (a: number, b: number, t: number) => a + (b - a) * t * t * (3 - 2 * t)

/** From 0 to 1, always the same for the same arguments. */
function dice(seed: number, x: number, y: number): number {
  let bits = Math.imul(seed, 0x9e3779b1) ^ Math.imul(x + 1, 0x85ebca6b) ^ Math.imul(y + 1, 0xc2b2ae35)
  bits = Math.imul(bits ^ (bits >>> 16), 0x7feb352d)
  bits = Math.imul(bits ^ (bits >>> 15), 0x846ca68b)
  return ((bits ^ (bits >>> 16)) >>> 0) / 2 ** 32
}
