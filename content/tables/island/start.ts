import { BuildingGroup, firstOf } from '@/core/const/buildings'
import { range } from '../Table'
import area from './area'
import building from './building'
import init_obstacle from './init_obstacle'
import map from './map'

/** A thing on the home grid, at its top cell. `id` is its row in the table of its kind. */
export interface Placed {
  id: number
  x: number
  y: number
}

/** Buildings that open a feature stand broken at the top of their area. */
const ruins: Placed[] = building.rows
  .filter(row => row.repair_level > 0 && row.area > 0)
  .map(row => ({ id: row.id, x: area.row(row.area).pos_x, y: area.row(row.area).pos_y }))

/** The tutorial knows these places. */
const FIRST_AREA = 805
const areas = [706, 806]
/** The opening story shows the factory in the middle of the screen, and the first units beside it. */
const buildings: Placed[] = [{ id: firstOf(BuildingGroup.LAND_BARRACKS), x: 21, y: 23 }]
const broken: Placed[] = [
  { id: firstOf(BuildingGroup.HOUSE), x: 16, y: 20 },
  { id: firstOf(BuildingGroup.HOUSE), x: 18, y: 22 },
  { id: firstOf(BuildingGroup.HOUSE), x: 16, y: 24 },
  ...ruins,
]
const units: Placed[] = [
  { id: 10001, x: 22, y: 26 },
  { id: 10001, x: 23, y: 27 },
  { id: 10001, x: 23, y: 25 },
  { id: 10001, x: 24, y: 26 },
]

/** The cells that a thing covers, by position id. */
export const covered = ({ x, y }: Placed, { width, height }: { width: number; height: number }) =>
  range(0, width * height - 1, i => {
    const [right, left] = [i % width, Math.floor(i / width)]
    return 1000 * (x + right - left) + y + right + left
  })

const LAND = 1
/** At most: in the smallest areas half of the cells stay free, for the two units that one wins there. */
const AN_AREA_HAS = 4
/** Plants, rocks and wrecks. An area begins at its number: with eleven kinds, those above each other differ. */
const KINDS = [1, 2, 3, 6, 1, 2, 4, 5, 3, 7, 3]
/** By their areas: the one that a video clears, and the broken tank. */
const SPECIAL: Record<number, number> = { 607: 8, 707: 9 }

/**
 * Whether a cell lies in the left or right quarter of its area of 4 × 4 cells. These are filled last, so that two buildings
 * fit there as soon as it is open; a ruin stands in the upper quarter.
 */
const isSide = ({ right, left }: { right: number; left: number }) => right >> 1 !== left >> 1

function obstacles(): Placed[] {
  const free = new Set<number>()
  for (const row of map.rows) {
    for (const cell of covered({ id: row.id, x: row.pos_x, y: row.pos_y }, row)) {
      if (row.type === LAND) free.add(cell)
      else free.delete(cell)
    }
  }
  for (const thing of [...buildings, ...broken]) {
    for (const cell of covered(thing, building.row(thing.id))) free.delete(cell)
  }

  const placed: Placed[] = [{ id: 999, x: 21, y: 27 }]
  for (const { id: place, pos_x, pos_y, len_x, len_y, terrain_type } of area.rows) {
    if (terrain_type === 0 || areas.includes(place) || place === FIRST_AREA) continue
    // Steps of seven reach every cell, in an order that looks like none.
    const cells = range(0, len_x * len_y - 1, i => (7 * i + place) % (len_x * len_y))
      .map(cell => ({ right: cell % len_x, left: Math.floor(cell / len_x) }))
      .sort((a, b) => Number(isSide(a)) - Number(isSide(b)))
      .map(({ right, left }) => ({ x: pos_x + right - left, y: pos_y + right + left }))
      .filter(({ x, y }) => free.has(1000 * x + y))
    const most = Math.min(AN_AREA_HAS, cells.length / 2)
    for (let i = 0, count = 0; i < KINDS.length && count < most; i++) {
      const id = (count === 0 && SPECIAL[place]) || KINDS[(place + i) % KINDS.length]!
      const size = init_obstacle.row(id)
      // A wreck fills the upper quarter.
      const spots = size.width > 1 ? [{ x: pos_x, y: pos_y }] : cells
      const thing = spots
        .map(spot => ({ id, ...spot }))
        .find(thing => covered(thing, size).every(cell => free.has(cell)))
      if (!thing) continue
      for (const cell of covered(thing, size)) free.delete(cell)
      placed.push(thing)
      count++
    }
  }
  return placed
}

/** What a new player finds. */
export const START = {
  areas,
  firstArea: FIRST_AREA,
  buildings,
  broken,
  units,
  obstacles: obstacles(),
} as const
