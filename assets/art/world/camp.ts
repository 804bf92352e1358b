// Monsters' camps, level 1 to 5: wind-up beasts that grow with their palisade
import {
  at,
  ball,
  blend,
  coords,
  cylinder,
  facets,
  lathe,
  MAT,
  type Part,
  type Placement,
  rod,
  spot,
  toy,
  type Vector,
} from '../core'
import { key, PAINT } from '../core/parts'
import { around } from './city'

/**
 * Models the camps, and the beast, tent and ground that the monsters of the world map share. camp
 * picks a builder by level and hands it to toy; the builder lays the ground first, then adds
 * palisade, tents, fire and beasts where its level has them. These helpers return no picture but
 * add their parts as they run, so they belong inside a toy callback. Coordinates are x, y on the
 * ground and z upwards, with the viewer towards +x +y.
 */
const SOFT = { mat: MAT.soft }
const METAL = { mat: MAT.metal }
const HORN = '#fff0d2'
const HIDE = '#c98a5a'
const FUR = ['#6cc04a', '#f0862a', '#8b5cf0', '#e2415a', '#4a3f86']

/** A place on a round body by its angles, and the normal there. */
type OnSkin = (azimuth: number, elevation: number) => [Vector, Vector]

/** A round beast that looks at the viewer: two horns, one brow, teeth. */
export function beast(x: number, y: number, r: number, paint: string, { horns = 0.6, eyes = 2 } = {}) {
  // The beast is modelled with a body of radius 1 and scaled by r, so the numbers inside are
  // shares of its size. The eighth of a turn points its local +x, where the face is, at the
  // viewer.
  at(x, y, 0, Math.PI / 4, r, () => {
    for (const s of [-1, 1]) {
      ball(0.25, s * 0.5, 0.16, 0.3, blend(paint, '#3b2a5e', 0.15))
      rod([0, s * 0.62, 1.15], [0.1, s * (0.9 + horns * 0.2), 1.35 + horns], 0.2, HORN, { r2: 0.03, b: 0.7 })
    }
    const c = [0, 0, 0.95]
    const p = ball(0, 0, c[2], 1, paint)
    key(-0.5, 0, 1.7, { axis: 'z', dir: 1, s: 3.4 })
    // With a body of radius 1 the normal added to the centre is already a point on the skin: on(0,
    // 0) gives the normal [1, 0, 0] and the point [1, 0, 0.95].
    const on: OnSkin = (az, el) => {
      const n = [Math.cos(az) * Math.cos(el), Math.sin(az) * Math.cos(el), Math.sin(el)]
      return [n.map((v, i) => c[i] + v), n]
    }
    for (const a of eyes === 1 ? [0] : [-0.36, 0.36]) {
      spot(p, ...on(a, 0.5), 0.24, '#fffdf0', { ry: 0.27 })
      // Pupils sit a little lower and closer together than the whites: 0.36 × 0.86 is about 0.31.
      // A single eye has azimuth 0 and stays centred.
      spot(p, ...on(a * 0.86, 0.44), 0.11, '#3b2350', { ry: 0.14 })
    }
    mouth(p, on)
  })
}
function mouth(p: Part, on: OnSkin) {
  spot(p, ...on(0, -0.05), 0.4, '#5a2340', { ry: 0.17 })
  for (const a of [-0.2, 0.2]) spot(p, ...on(a, 0.05), 0.07, HORN, { ry: 0.1 })
}
export function tent(x: number, y: number, r: number, h: number, paint: string) {
  // Eight sides of 45 degrees each; side i reaches half a step to both sides of its angle, so
  // neighbours share a foot point.
  const angle = (i: number) => (i / 8) * 2 * Math.PI
  const foot = (a: number) => [x + Math.cos(a) * r, y + Math.sin(a) * r, 0]
  const sides = [...Array(8)].map((_, i) => ({
    pts: [[x, y, h], foot(angle(i - 0.5)), foot(angle(i + 0.5))],
    n: [Math.cos(angle(i)), Math.sin(angle(i)), 0.55],
  }))
  // The sum of the normal's x and y tells how far a side faces the viewer. It is about 1.41 for
  // the nearest side and 0 for those edge-on, which stay; the three at -1 and below are dropped.
  facets(
    sides.filter(({ n }) => n[0] + n[1] > -0.6),
    paint,
  ) // those that the viewer sees
  for (const s of [-0.05, 0.05]) rod([x, y, h - 0.06], [x + s, y - s, h + 0.1], 0.014, PAINT.wood, SOFT)
}
/** Pointed logs around the camp, open towards the viewer. */
function palisade(r: number, n: number, h: number) {
  // The gap reaches 0.62 radians to both sides of the viewer's direction. With 24 logs, 0.26
  // apart, five fall into it and 19 remain.
  const gate = (a: number) => Math.abs(a - Math.PI / 4) < 0.62
  for (const a of around(n).filter(a => !gate(a))) {
    const x = Math.cos(a) * r
    const y = Math.sin(a) * r
    rod([x, y, 0], [x, y, h], 0.045, PAINT.wood, { r2: 0.02, b: 0.3, ...SOFT })
  }
}
function campfire(x: number, y: number) {
  for (const a of [0.3, 1.6, 2.7])
    rod(
      [x - Math.cos(a) * 0.09, y - Math.sin(a) * 0.09, 0.02],
      [x + Math.cos(a) * 0.09, y + Math.sin(a) * 0.09, 0.03],
      0.022,
      PAINT.bark,
      SOFT,
    )
  lathe([x, y, 0.02], coords('.05 0, .065 .05, .03 .13, .005 .18'), '#ff9a2e')
}
export const ground = (r: number, paint: string) =>
  cylinder(0, 0, 0, r, 0.035, blend(paint, '#6a4a56', 0.55), { b: 0.012, ...SOFT })

/**
 * Indexed by level - 1. Where there is a palisade, its radius is 0.05 or 0.06 smaller than the
 * ground's, so the logs stand on the disc; change both together.
 */
const CAMPS = [
  () => {
    ground(0.36, FUR[0])
    tent(-0.14, -0.14, 0.2, 0.34, HIDE)
    beast(0.08, 0.1, 0.13, FUR[0])
  },
  () => {
    ground(0.42, FUR[1])
    tent(-0.22, -0.06, 0.2, 0.36, HIDE)
    tent(0.02, -0.24, 0.18, 0.32, '#b8744a')
    campfire(-0.16, 0.24)
    beast(0.12, 0.1, 0.18, FUR[1], { horns: 0.8 })
  },
  () => {
    ground(0.5, FUR[2])
    palisade(0.45, 24, 0.26)
    tent(-0.24, -0.08, 0.18, 0.36, HIDE)
    tent(-0.02, -0.26, 0.18, 0.36, '#b8744a')
    campfire(-0.14, 0.26)
    beast(0.1, 0.08, 0.24, FUR[2], { eyes: 1 })
  },
  () => {
    ground(0.58, FUR[3])
    palisade(0.53, 28, 0.34)
    tent(-0.3, 0.0, 0.17, 0.34, HIDE)
    tent(0.02, -0.32, 0.17, 0.34, HIDE)
    beast(0.02, 0.02, 0.32, FUR[3], { horns: 1 })
  },
  () => {
    ground(0.7, FUR[4])
    palisade(0.64, 32, 0.42)
    for (const [x, y] of coords('.4 -.34, -.34 .4')) beast(x, y, 0.13, FUR[3])
    beast(-0.04, -0.04, 0.44, FUR[4], { horns: 1.2 })
    // The large beast's top is at 1.95 × 0.44 = 0.858, so a disc that starts at 0.83 sinks into
    // the head instead of floating above it.
    cylinder(-0.04, -0.04, 0.83, 0.17, 0.07, PAINT.gold, { b: 0.03, ...METAL })
  },
]
export const camp = (level = 1, placement?: Placement) => toy(CAMPS[level - 1], placement)
