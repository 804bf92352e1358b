import building from '#/content/tables/island/building'
import { block } from '#/content/tables/island/grid'
import type { Placed } from '#/content/tables/island/start'

/**
 * The island of a player who has been here for a while. Columns run down to the right on the screen, rows down to
 * the left. A letter stands at the top cell of a building, whose other cells are `-`. `:` is paved, `~` is the bay,
 * `.` is free, and `#` is still locked. Units stand on pavement or swim.
 */
const TOWN = [
  '####b-a-:T-V-W-p',
  '####----:------t',
  '####K-b-:tp77..t',
  '####----:..8:..p',
  'N-m:::::::::::::',
  '--m:c-d-:Q-d-S-t',
  '~~~:----:------.',
  '~3~:L-C-:O-e-M-.',
  '~~~:----:------t',
  '~~4:::::::::::::',
  '3~~H-tf-:E-F-G-.',
  '~~~--.--:------.',
  '####..g-:111####',
  '####..--:252####',
  '####g-r.:...####',
  '####--..p.t.####',
]
/** Where on the island its first row lies. */
const FIRST_ROW = 8

/** The group and level of each building, the line and level of each unit, and the rows of the obstacles. */
const BUILDINGS: Record<string, [group: number, level: number]> = {
  a: [1700, 9],
  b: [1700, 8],
  c: [1700, 7],
  d: [1700, 6],
  g: [1700, 5],
  e: [1700, 4],
  f: [1700, 3],
  E: [1040, 5],
  F: [1040, 3],
  G: [1200, 4],
  N: [1100, 3],
  H: [1300, 2],
  V: [1050, 2],
  W: [1400, 1],
  C: [1800, 1],
  S: [1900, 1],
  Q: [2000, 1],
  K: [2100, 1],
  T: [2200, 1],
  M: [2400, 1],
  L: [2600, 1],
  O: [4140, 3],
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
const OBSTACLES: Record<string, number> = { t: 1, p: 2, r: 3, m: 5 }
const PAVING = 4001
const SHIPS = '34'

/** The town's things, with buildings and units so many levels better than drawn. */
export function town(better: number) {
  const things = { buildings: [] as Placed[], units: [] as Placed[], obstacles: [] as Placed[] }
  const raised = (level: number) => Math.max(1, level + better)
  for (const [row, signs] of TOWN.entries()) {
    for (const [column, sign] of [...signs].entries()) {
      const { pos_x: x, pos_y: y } = block(column, FIRST_ROW + row, 1, 1)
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
