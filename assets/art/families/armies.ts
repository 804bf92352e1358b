// army/NAME: units on the island, and in battle as NAME_up (the defender above, in red) and NAME_down (the attacker
// below, in blue), by the names of the table `model`. Their small pictures lie in the four folders that panels use.
import * as army from '../army'
import { gunTruck } from '../army/land'
import { goldenPiglet } from '../buildings/ornaments'
import { type Drawing, type Placement, toy } from '../core'
import { PAINT } from '../core/parts'
import { camp } from '../world/camp'
import { monster } from '../world/monsters'
import { centred, type Family, type Recipe } from './family'
import { things } from './stage'

type Draw = (placement: Placement, paint?: string) => Drawing
const LINES = {
  land: army.land,
  sea: army.sea,
  air: army.air,
  artillery: army.artillery,
  freighter: army.freighter,
  transport: army.transport,
}
const OTHERS: Record<string, Draw> = {
  raider_1: (p, paint = PAINT.red) => army.squad(p, paint),
  raider_2: (p, paint = PAINT.red) => toy(() => gunTruck(paint), p),
  helper: (p, paint = PAINT.teal) => army.land(8, p, paint),
  boss_alliance: p => monster('alliance_boss', { ...p, rot: 0 }),
  boss_world: p => camp(5, { ...p, rot: 0, scale: 0.84 }),
}
const UNIT_LOOKS = 52
const FACING = { '': 0, _up: Math.PI / 2, _down: -Math.PI / 2 }
/** High levels fill their cell: on the island they are drawn smaller, or a row of them would be one mass. */
const sizeAtHome = (level: number) => Math.min(1, 1.1 - 0.032 * Math.min(level, 10))
const FOLDERS = ['UI/icon_army_small', 'UI/ko_icon_production', 'UI/ko_icon_army', 'image/mainui_old']

/** Any drawing as a picture of `size`, fitted and centred. */
export function fitted(size: number, draw: () => Drawing, margin = 5): Recipe {
  return centred(size, size, () => {
    const { raw, bounds } = draw()
    const [left, top, right, bottom] = bounds
    const k = (size - 2 * margin) / Math.max(right - left, bottom - top)
    const middle = `translate(${(-(left + right) / 2).toFixed(1)} ${(-(top + bottom) / 2).toFixed(1)})`
    return `<g filter="url(#outline-thick)"><g transform="scale(${k.toFixed(3)}) ${middle}">${raw}</g></g>`
  })
}

function pictures(): Record<string, Recipe> {
  const all: Record<string, Recipe> = {}
  const unit = (name: string, draw: Draw, up = 112, atHome = 1) => {
    for (const [end, rot] of Object.entries(FACING)) {
      const paint = end === '_up' ? PAINT.red : undefined
      Object.assign(
        all,
        things(`army/army_${name}${end}`, { cells: 1, side: 86, up }, () =>
          draw({ rot, scale: end ? 1 : atHome }, paint),
        ),
      )
    }
    const small = fitted(96, () => draw({ outline: false, shadow: false }))
    for (const folder of FOLDERS) all[`${folder}/army_${name}`] = small
  }
  for (const [look, line] of Object.entries(LINES))
    for (let level = 1; level <= UNIT_LOOKS; level++)
      unit(
        `${look}_${level}`,
        (placement, paint) =>
          line(level, { ...placement, afloat: look === 'sea' || look === 'freighter' }, paint),
        undefined,
        sizeAtHome(level),
      )
  for (const [name, draw] of Object.entries(OTHERS))
    unit(name, draw, name.startsWith('boss') ? 140 : undefined)
  // The golden piglet fights in the place of one unit. It is drawn looking at the viewer, an eighth of a turn from forward.
  for (const end of ['_up', '_down'] as const)
    Object.assign(
      all,
      things(`army/zsw_xiaojinzhu${end}`, { cells: 1, side: 86, up: 140 }, () =>
        toy(goldenPiglet, { rot: FACING[end] - Math.PI / 4 }),
      ),
    )
  return all
}

export const armies: Family = { name: 'armies', ground: '#a3d84c', pictures }
