// Every icon by its name, and the one function that places them
import { air, artillery, land, sea, squad } from '../army/index'
import { type Drawing, type Placement, toy, withCamera } from '../core'
import { PAINT } from '../core/parts'
import * as boxes from './boxes'
import * as equipment from './equipment'
import * as honours from './honours'
import * as menu from './menu'
import * as papers from './papers'
import * as places from './places'
import * as resources from './resources'
import * as signs from './signs'
import * as speedups from './speedups'

const ICONS: Record<string, () => unknown> = {
  ...resources,
  ...honours,
  ...speedups,
  ...boxes,
  ...papers,
  ...equipment,
  ...places,
  ...menu,
  ...signs,
}
/** Army units are their own icons, in the camera of the game. */
const UNITS: Record<string, (placement: Placement) => Drawing> = {
  tank: o => land(8, o),
  squad: o => squad(o, PAINT.teal),
  plane: o => air(5, o, PAINT.red),
  launcher: o => artillery(7, o),
  ship: o => sea(5, o, PAINT.red),
}
const CAMERA = { degrees: 30, halfTile: 60, light: [-0.08, 0.62, 0.72] }

export const ICON_NAMES = [...Object.keys(ICONS), ...Object.keys(UNITS)]

const drawn = new Map<string, Drawing>() // an icon is built once, however often it is shown
function build(name: string, rot: number): Drawing {
  const id = name + rot
  const before = drawn.get(id)
  if (before) return before
  const flatly = { rot, outline: false, shadow: false }
  const unit = UNITS[name]
  const made = unit
    ? withCamera({}, () => unit(flatly))
    : withCamera(CAMERA, () => toy(() => void ICONS[name](), flatly))
  drawn.set(id, made)
  return made
}
/** An icon around (x, y), fitted into the size s. rot turns the object, tilt the picture (in degrees). */
export function icon(name: string, x: number, y: number, s: number, { rot = 0, tilt = 0 } = {}) {
  const {
    raw,
    bounds: [left, top, right, bottom],
  } = build(name, rot)
  const k = s / Math.max(right - left, bottom - top)
  const centred = `translate(${(-(left + right) / 2).toFixed(1)} ${(-(top + bottom) / 2).toFixed(1)})`
  const at = `translate(${x.toFixed(1)} ${y.toFixed(1)}) rotate(${tilt}) scale(${k.toFixed(3)}) ${centred}`
  return `<g filter="url(#${s < 44 ? 'outline' : 'outline-thick'})"><g transform="${at}">${raw}</g></g>`
}
