import building from '#/content/tables/island/building'
import { block } from '#/content/tables/island/grid'
import type { Placed } from '#/content/tables/island/start'
import { BuildingGroup } from '@/core/const/buildings'
import type { Place } from './Island'

/**
 * The island of an established player. Columns run down to the right on the screen, rows down to the left. A letter
 * marks the top cell of a building, whose other cells are `-`. `:` is paved, `~` is water, `.` is free, and `#` is
 * locked for everyone. Units stand on pavement or swim. A player gets what lies in the unlocked areas.
 */
const TOWN = [
  '####p.h-:U-.:X-.t..t',
  '####..--:--.:--.Y-..',
  '####Z-.t:.k-:.t.--.p',
  '####--..:.--:.....h-',
  't..tb-a-:T-V-W-p..--',
  '.i-.----:------t.j-.',
  '.--.K-b-:tp77..t.--.',
  'p..t----:..8:..p...t',
  'N-m:::::::::::::####',
  '--m:c-d-:Q-d-S-t####',
  '~~~:----:------.####',
  '~3~:L-C-:O-e-M-.####',
  '~~~:----:------t.J-t',
  '~~~:::::::::::::.--.',
  '3~~H-tf-:E-F-G-.P-l-',
  '~~~--.--:------p----',
  'p..t..g-:111~~~~~~~~',
  '.R-...--:252~~~~~3~~',
  '.--.g-r.:...~~4~~~~~',
  't..p--.wp.tp~~~~~~~~',
  '####~~~~~~~~~~~~####',
  '####~~~~~~~~~~3~####',
  '####~~~~~~3~~~~~####',
  '####~~~~~~~~~~~~####',
]
/** The row of the island on which the town's first row lies. */
const FIRST_ROW = 4

/** The group and level of each building, the line and level of each unit, and the rows of the obstacles. */
const BUILDINGS: Record<string, [group: number, level: number]> = {
  a: [BuildingGroup.HOUSE, 9],
  b: [BuildingGroup.HOUSE, 8],
  c: [BuildingGroup.HOUSE, 7],
  d: [BuildingGroup.HOUSE, 6],
  g: [BuildingGroup.HOUSE, 5],
  e: [BuildingGroup.HOUSE, 4],
  f: [BuildingGroup.HOUSE, 3],
  E: [BuildingGroup.LAND_BARRACKS, 5],
  F: [BuildingGroup.LAND_BARRACKS, 3],
  G: [BuildingGroup.ARTILLERY_BARRACKS, 4],
  N: [BuildingGroup.SEA_BARRACKS, 3],
  H: [BuildingGroup.FREIGHTER_BARRACKS, 2],
  V: [BuildingGroup.AIR_BARRACKS, 2],
  W: [BuildingGroup.TRANSPORT_BARRACKS, 1],
  C: [BuildingGroup.AUTO_COLLECT, 1],
  S: [BuildingGroup.SCIENCE, 1],
  Q: [BuildingGroup.FINANCIAL, 1],
  K: [BuildingGroup.HOSPITAL, 1],
  T: [BuildingGroup.TAXCENTER, 1],
  M: [BuildingGroup.MALL, 1],
  L: [BuildingGroup.ACADEMY, 1],
  O: [4140, 3],
  // The outskirts.
  h: [BuildingGroup.HOUSE, 10],
  i: [BuildingGroup.HOUSE, 2],
  j: [BuildingGroup.HOUSE, 1],
  U: [BuildingGroup.EQUIPMENT, 1],
  X: [BuildingGroup.RALLY_HALL, 1],
  Y: [BuildingGroup.MINE, 1],
  Z: [BuildingGroup.AIR_STORE, 1],
  J: [BuildingGroup.LAND_STORE, 1],
  R: [BuildingGroup.SEA_STORE, 1],
  P: [4200, 1],
  k: [4160, 1],
  l: [4180, 1],
}
const UNITS: Record<string, [line: number, level: number]> = {
  1: [1, 6],
  2: [1, 8],
  5: [4, 5],
  3: [2, 4],
  4: [5, 3],
  7: [3, 3],
  8: [6, 2],
}
const OBSTACLES: Record<string, number> = { t: 1, p: 2, r: 3, m: 5, w: 9 }
const PAVING = 4001
const SHIPS = '34'

/** The town's things on the open places, with buildings and units so many levels better than drawn. */
export function town(better: number, isOpen: (place: Place) => boolean) {
  const things = { buildings: [] as Placed[], units: [] as Placed[], obstacles: [] as Placed[] }
  const raised = (level: number) => Math.max(1, level + better)
  for (const [row, signs] of TOWN.entries()) {
    for (const [column, sign] of [...signs].entries()) {
      const { pos_x: x, pos_y: y } = block(column, FIRST_ROW + row, 1, 1)
      if (!isOpen({ x, y })) continue
      if (sign in BUILDINGS) {
        const [group, level] = BUILDINGS[sign]!
        const most = building.row(group + 1).max_level
        things.buildings.push({ id: group + Math.min(raised(level), most), x, y })
      }
      if (sign in UNITS) {
        const [line, level] = UNITS[sign]!
        things.units.push({ id: 10_000 * line + raised(level), x, y })
      }
      if (sign in OBSTACLES) things.obstacles.push({ id: OBSTACLES[sign]!, x, y })
      if (sign === ':' || (sign in UNITS && !SHIPS.includes(sign)))
        things.buildings.push({ id: PAVING, x, y })
    }
  }
  return things
}
