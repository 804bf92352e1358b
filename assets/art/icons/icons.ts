// Every icon by its name, and the one function that places them
import { air, artillery, land, sea, squad } from '../army/index'
import { type Drawing, type Placement, repainted, toy, withCamera } from '../core'
import { PAINT } from '../core/parts'
import * as boxes from './boxes'
import * as equipment from './equipment'
import * as games from './games'
import * as honours from './honours'
import * as menu from './menu'
import * as papers from './papers'
import * as places from './places'
import * as resources from './resources'
import * as signs from './signs'
import * as speedups from './speedups'

const ICONS = {
  ...resources,
  ...honours,
  ...speedups,
  ...boxes,
  ...papers,
  ...equipment,
  ...places,
  ...menu,
  ...signs,
  ...games,
}
/** Army units are their own icons, in the camera of the game. */
const UNITS = {
  tank: (o: Placement) => land(8, o),
  squad: (o: Placement) => squad(o, PAINT.teal),
  plane: (o: Placement) => air(5, o, PAINT.red),
  launcher: (o: Placement) => artillery(7, o),
  ship: (o: Placement) => sea(5, o, PAINT.red),
}
const CAMERA = { degrees: 30, halfTile: 60, light: [-0.08, 0.62, 0.72] }

export type IconName = keyof typeof ICONS | keyof typeof UNITS
export const ICON_NAMES = [...Object.keys(ICONS), ...Object.keys(UNITS)] as IconName[]

const drawn = new Map<string, Drawing>() // an icon is built once, however often it is shown
function build(name: IconName, rot: number, paints: Record<string, string> = {}): Drawing {
  const id = name + rot + JSON.stringify(paints)
  const before = drawn.get(id)
  if (before) return before
  const flatly = { rot, outline: false, shadow: false }
  const made = repainted(paints, () =>
    name in UNITS
      ? withCamera({}, () => UNITS[name as keyof typeof UNITS](flatly))
      : withCamera(CAMERA, () => toy(ICONS[name as keyof typeof ICONS], flatly)),
  )
  drawn.set(id, made)
  return made
}
interface IconLook {
  /** Turns the object, in radians. */
  rot?: number
  /** Turns the picture, in degrees. */
  tilt?: number
  /** Paints to exchange: the same thing in other colours. */
  paints?: Record<string, string>
}
/** An icon around (x, y), fitted into the size s. */
export function icon(
  name: IconName,
  x: number,
  y: number,
  s: number,
  { rot = 0, tilt = 0, paints }: IconLook = {},
) {
  const {
    raw,
    bounds: [left, top, right, bottom],
  } = build(name, rot, paints)
  const k = s / Math.max(right - left, bottom - top)
  const centred = `translate(${(-(left + right) / 2).toFixed(1)} ${(-(top + bottom) / 2).toFixed(1)})`
  const at = `translate(${x.toFixed(1)} ${y.toFixed(1)}) rotate(${tilt}) scale(${k.toFixed(3)}) ${centred}`
  return `<g filter="url(#${s < 44 ? 'outline' : 'outline-thick'})"><g transform="${at}">${raw}</g></g>`
}
