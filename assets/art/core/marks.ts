// What stands on toys and buildings: wind-up keys, flags, coins, and signs that always face the viewer.
import { blend, MAT } from './colour'
import { type Axis, type LoftOptions, loft } from './loft'
import { circle, curve, ellipse } from './outlines'
import { METAL, PAINT } from './paints'
import { ball, cylinder, lathe, rod, wheel } from './solids'
import { coords, cross, type Point, screenRight, type Vector } from './space'
import { draw, face, fade, flat, plane, type Side, type Surface, waveFill } from './surfaces'
import type { Part } from './toy'

const UP = [0, 0, 1]
const HOLE = '#8a4a20'

interface Key {
  axis: Axis
  /** Its size. */
  s: number
  paint: string
}
/** The wind-up key: a shaft along an axis with a grip like a butterfly. s scales it, dir −1 points it the other way. */
export function key(
  x: number,
  y: number,
  z: number,
  { axis = 'x', s = 1, dir = -1, paint = PAINT.gold }: Partial<Key> & { dir?: number } = {},
) {
  const length = 0.12 * s * dir
  const wing = 0.085 * s
  const end = axis === 'x' ? [x + length, y, z] : axis === 'y' ? [x, y + length, z] : [x, y, z + length * dir]
  rod([x, y, z], end, 0.026 * s, paint, METAL)
  for (const offset of [-wing * 0.9, wing * 0.9])
    (axis === 'z' ? uprightWing : sideWing)(end, offset, wing, { axis, s, paint })
}
const thickness = (s: number) => 0.045 * s
const wingProfile = (s: number) =>
  coords('.012 0, 0 .012, 0 .033, .012 .045').map(([i, h]) => ({ i: i * s, h: h * s }))
/** A wing that faces the viewer, whichever way the toy stands. */
function uprightWing([x, y, z]: Vector, offset: number, wing: number, { s, paint }: Key) {
  const right = screenRight()
  const near = [-right[1], right[0], 0]
  const w = thickness(s)
  const back = [
    x + offset * right[0] - (near[0] * w) / 2,
    y + offset * right[1] - (near[1] * w) / 2,
    z + wing * 0.6,
  ]
  const part = loft(ellipse(wing * 1.05, wing * 0.95, 28), back, wingProfile(s), paint, {
    basis: [right, UP, near],
    ...METAL,
  })
  const front = facingViewer(part, [back[0] + near[0] * w, back[1] + near[1] * w, back[2]], right)
  draw(front, flat.circle(wing * 0.42), HOLE, { lit: false })
}
function sideWing([x, y, z]: Vector, offset: number, wing: number, { axis, s, paint }: Key) {
  const w = thickness(s)
  const [bx, by] = axis === 'x' ? [x - w / 2, y + offset] : [x + offset, y - w / 2]
  const part = loft(circle(wing, 28), [bx, by, z], wingProfile(s), paint, { axis, ...METAL })
  for (const side of ['+', '-']) {
    const depth = side === '+' ? w : 0
    const on = face(part, `${side}${axis}` as Side, axis === 'x' ? [bx + depth, by, z] : [bx, by + depth, z])
    draw(on, flat.circle(wing * 0.42), HOLE, { lit: false })
  }
}
/** An upright surface that is always seen, however the toy is turned. */
const facingViewer = (part: Part, from: Vector, right: Vector): Surface => ({
  ...plane(part, from, right, UP),
  vis: true,
})

/** A flag on a pole, always blowing to the right of the screen. */
export function flag(
  x: number,
  y: number,
  z: number,
  h: number,
  paint: string,
  { w = 0.26, drop = 0.17 } = {},
) {
  const pole = rod([x, y, z], [x, y, z + h], 0.016, PAINT.white, { b: 0.9 })
  const steps = 10
  ball(x, y, z + h + 0.01, 0.03, PAINT.gold)
  const cloth = facingViewer(pole, [x, y, z + h - 0.03], screenRight())
  const edge = (k: number, v: number, lag: number) => [
    k * w + 0.012,
    v + Math.sin(k * 5.2 + lag) * 0.022 - k * 0.02,
  ]
  const upper = Array.from({ length: steps + 1 }, (_, i) => edge(i / steps, 0, 0))
  const lower = upper.map((_, i) => edge(1 - i / steps, -drop + 0.03 * (1 - i / steps), 0.3))
  draw(cloth, [...upper, ...lower], waveFill(paint, cloth.map(0, 0)[0], cloth.map(w, 0)[0]))
}
/** A big coin that stands upright and turns around the axis x or y. */
export function coin(x: number, y: number, z: number, r: number, w = 0.09, axis: 'x' | 'y' = 'y') {
  const disc = wheel(x, y, z, r, w, PAINT.gold, { axis, b: 0.03, ...METAL })
  const front = face(disc, `+${axis}`, axis === 'y' ? [x, y + w / 2, z] : [x + w / 2, y, z])
  draw(front, flat.circle(r * 0.76), '#e08d12', { lit: false })
  draw(front, flat.circle(r * 0.7, r * 0.02, -r * 0.03), '#ffcf45', { lit: false })
  draw(front, flat.star(r * 0.46, 0, 0, 0.52), '#fff3b8', { lit: false, stroke: '#e08d12', sw: 1 })
}
export function coinStack(x: number, y: number, z: number, n: number, r = 0.075) {
  const crooked = (i: number) => (i % 2 ? 0.008 : -0.006)
  for (let i = 0; i < n; i++)
    cylinder(x + crooked(i), y, z + i * 0.042, r, 0.042, PAINT.gold, { b: 0.012, aoB: 0.02, ...METAL })
}
/** A round shape with n teeth; tooth gives the corners of one tooth as [share of its width, share of r]. */
const toothed = (r: number, n: number, tooth: Point[], u = 0, v = 0) =>
  Array.from({ length: n }, (_, i) =>
    tooth.map(([along, out]) => {
      const a = ((i + along) / n) * 2 * Math.PI
      return [u + Math.cos(a) * r * out, v + Math.sin(a) * r * out]
    }),
  ).flat()
/** A gear wheel painted on a wall. */
export function gear(on: Surface, r: number, u: number, v: number, paint: string) {
  draw(on, toothed(r, 8, coords('0 .76, .16 1, .44 1, .6 .76'), u, v), paint)
  draw(on, flat.circle(r * 0.36, u, v), '#3f4d7c')
}
export const bush = (x: number, y: number, r = 0.075, paint = PAINT.leaf) =>
  ball(x, y, r * 0.7, r, paint, { mat: MAT.soft })

// ---------------------------------------------------------------- signs that stand on roofs and always face the viewer
const UPRIGHT_STRETCH = 1.3 // the camera looks down on them; this keeps circles round
const stretched = (points: Point[]) => points.map(([u, v]) => [u, v * UPRIGHT_STRETCH])

/** A thick plate cut along a curve. Returns its front, to paint on. */
function standing(
  x: number,
  y: number,
  z: number,
  shape: Point[],
  thick: number,
  paint: string,
  options: LoftOptions = {},
) {
  const points = stretched(shape)
  const right = screenRight()
  const near = [-right[1], right[0], 0]
  const depth = (k: number) => [x + near[0] * thick * k, y + near[1] * thick * k, z]
  const basis = [right, UP, near]
  const plate = loft(
    curve(points),
    depth(-0.5),
    [
      { i: 0, h: 0 },
      { i: 0, h: thick },
    ],
    paint,
    { basis, ...options },
  )
  const front = facingViewer(plate, depth(0.5), right)
  draw(front, points, fade(blend(paint, '#fff6d0', 0.45), paint), { lit: false })
  return front
}
const HEART = Array.from({ length: 40 }, (_, i) => {
  const a = (-i / 20) * Math.PI
  return [
    Math.sin(a) ** 3,
    (13 * Math.cos(a) - 5 * Math.cos(2 * a) - 2 * Math.cos(3 * a) - Math.cos(4 * a)) / 15,
  ]
})
export function heart(x: number, y: number, z: number, r: number, paint = PAINT.red) {
  const front = standing(
    x,
    y,
    z,
    HEART.map(([u, v]) => [u * r, v * r]),
    r * 0.5,
    paint,
  )
  draw(front, flat.circle(r * 0.16, -r * 0.45, r * 0.5), '#fffdf0', { lit: false, op: 0.9 })
}
/** A dish that listens to the sky on the upper left. */
export function dish(x: number, y: number, z: number, r: number, paint = PAINT.white) {
  const axis = [-0.3, 0.45, 0.84]
  const across = [0.94, 0.16, 0.25]
  const foot = [x, y, z + r * 0.5]
  const along = (k: number) => foot.map((v, i) => v + axis[i] * r * k)
  rod([x, y, z], [x, y, z + r * 0.7], 0.03, PAINT.gun, METAL)
  const basis = [across, cross(axis, across), axis]
  const bowl = [
    [r * 0.3, 0, 0.7],
    [r * 0.75, r * 0.16],
    [r, r * 0.42],
    [r * 0.96, r * 0.46],
  ]
  lathe(foot, bowl, paint, { basis, capCol: '#cfe0f4', capGloss: true })
  rod(along(0.44), along(1), 0.016, PAINT.gold)
  const [tipX, tipY, tipZ] = along(1.05)
  ball(tipX, tipY, tipZ, 0.045, PAINT.coral)
}
/** A big cog that stands upright. */
export function gearWheel(x: number, y: number, z: number, r: number, paint: string) {
  const front = standing(x, y, z, toothed(r, 9, coords('0 .8, .14 1, .42 1, .56 .8')), 0.1, paint, METAL)
  draw(front, stretched(flat.circle(r * 0.4)), '#8a4a20', { lit: false })
  draw(front, stretched(flat.circle(r * 0.3)), blend(paint, '#fff6d0', 0.4), { lit: false })
}

/** Four sails that turn in the wind, around a hub. */
export function pinwheel(
  x: number,
  y: number,
  z: number,
  r: number,
  paint: string,
  back: string = PAINT.white,
) {
  const blade = coords('.05 -.05, .3 -.2, .98 -.2, .98 .1, .16 .07')
  for (let i = 0; i < 4; i++) {
    const a = (i / 2) * Math.PI + 0.35
    const turned = (points: Point[]) =>
      points.map(([u, v]) => [
        (u * Math.cos(a) - v * Math.sin(a)) * r,
        (u * Math.sin(a) + v * Math.cos(a)) * r,
      ])
    const front = standing(x, y, z, turned(blade), 0.03, i % 2 ? back : paint)
    draw(front, stretched(turned(coords('.1 .02, 1 .02, 1 -.05, .1 -.05'))), PAINT.gold, { lit: false })
  }
  const hub = standing(x + 0.02, y + 0.02, z, flat.circle(r * 0.17), 0.06, PAINT.gold, METAL)
  draw(hub, stretched(flat.circle(r * 0.08)), '#fff3b8', { lit: false })
}
/** A clock that stands upright. */
export function clock(x: number, y: number, z: number, r: number, paint: string = PAINT.gold) {
  const front = standing(x, y, z, flat.circle(r), 0.09, paint, METAL)
  const put = (points: Point[], fill: string) => draw(front, stretched(points), fill, { lit: false })
  put(flat.circle(r * 0.8), '#fffaf0')
  for (let i = 0; i < 4; i++) {
    const a = (i / 2) * Math.PI
    put(flat.circle(r * 0.08, Math.cos(a) * r * 0.62, Math.sin(a) * r * 0.62), '#3b2a5e')
  }
  const hand = (angle: number, long: number) =>
    coords(`0 -.07, ${long} -.07, ${long} .07, 0 .07`).map(([u, v]) => [
      (u * Math.cos(angle) - v * Math.sin(angle)) * r,
      (u * Math.sin(angle) + v * Math.cos(angle)) * r,
    ])
  put(hand(Math.PI / 2, 0.66), '#3b2a5e')
  put(hand(-0.5, 0.48), PAINT.coral)
}
