// What army units share: wheels, tracks, guns, riders. Forward is +x; z = 0 is the ground.
import {
  at,
  ball,
  blend,
  coords,
  cylinder,
  draw,
  ellipse,
  face,
  facesAway,
  flat,
  lathe,
  loft,
  MAT,
  type Part,
  rings,
  rod,
  roundedPolygon,
  type Surface,
  spot,
  toy,
  type Vector,
  wheel,
} from '../core'
import { PAINT } from '../core/parts'
import type { Row } from '../core/solids'

const METAL = { mat: MAT.metal }
const SOFT = { mat: MAT.soft }

/** Draws the parts given from tail to nose in the right order for either facing. */
export function tailToNose(...parts: (() => void)[]) {
  for (const draw of facesAway() ? parts.reverse() : parts) draw()
}
/** A picture of an army unit: paint is the team's colour. */
export const unit =
  (build: (paint: string) => void, { hover = 0 } = {}) =>
  (placement = {}, paint = PAINT.blue) =>
    toy(() => (hover ? at(0, 0, hover, 0, 1, () => build(paint)) : build(paint)), placement)

/** Draws on both long sides of a part that is d wide around y. */
export function bothSides(
  part: Part,
  [x, y, z]: Vector,
  d: number,
  paintSide: (side: Surface, sign: 1 | -1) => void,
) {
  paintSide(face(part, '+y', [x, y + d / 2, z]), 1)
  paintSide(face(part, '-y', [x, y - d / 2, z]), -1)
}
/** Draws on the front and the back of a part that is len long around x. */
export function frontAndBack(part: Part, [x, y, z]: Vector, len: number, paintSide: (side: Surface) => void) {
  paintSide(face(part, '+x', [x + len / 2, y, z]))
  paintSide(face(part, '-x', [x - len / 2, y, z]))
}
function hub(f: Surface, u: number, r: number, paint: string) {
  draw(f, flat.circle(r * 0.84, u), '#2e3658')
  draw(f, flat.circle(r * 0.68, u, 0.004), paint, { mat: MAT.gloss })
  draw(f, flat.circle(r * 0.28, u, 0.004), PAINT.gold)
}
/** Wheels at every pair of the given x and y positions. */
export function wheels(xs: number[], ys: number[], r: number, { w = 0.1, paint = PAINT.cream } = {}) {
  for (const y of ys)
    for (const x of xs) {
      const p = wheel(x, y, r, r, w, PAINT.tyre, SOFT)
      bothSides(p, [x, y, r], w, (f: Surface) => hub(f, 0, r * 0.82, paint))
    }
}
export function tracks(
  len: number,
  apart: number,
  { h = 0.2, w = 0.16, n = 4, x = 0, paint = PAINT.cream } = {},
) {
  const e = len / 2
  const outline = roundedPolygon(
    [
      [-e, 0],
      [e, 0],
      [e, h],
      [-e, h],
    ],
    h / 2 - 0.002,
    8,
  )
  const profile = rings([
    [0.03, 0],
    [0.01, 0.01],
    [0, 0.03],
    [0, w - 0.03],
    [0.01, w - 0.01],
    [0.03, w],
  ])
  const gap = (len - h) / (n - 1)
  const basis = coords('1 0 0, 0 0 1, 0 1 0')
  for (const y of [-apart, apart]) {
    const p = loft(outline, [x, y - w / 2, 0], profile, PAINT.tyre, { basis, ...SOFT })
    bothSides(p, [x, y, h / 2], w, (f: Surface) => {
      for (let i = 0; i < n; i++) hub(f, -e + h / 2 + i * gap, Math.min(h * 0.43, gap * 0.5), paint)
    })
  }
}
/** A gun barrel from a to b with a brass muzzle. */
export function barrel(a: Vector, b: Vector, r: number, paint: string, { muzzle = 1.36 } = {}) {
  const d = [0, 1, 2].map(i => b[i] - a[i])
  const l = Math.hypot(...d)
  const q = 0.09 / l
  const on = (k: number) => [0, 1, 2].map(i => a[i] + d[i] * k)
  tailToNose(
    () => rod(a, on(1 - q * 0.6), r, paint, { b: 0.3 }),
    () => rod(on(1 - q), on(1 + q * 0.3), r * muzzle, PAINT.gold, { b: 0.25, ...METAL }),
  )
}
interface Turret {
  /** Length and radius of its barrels, their places along y, and how far they rise. */
  len?: number
  gun?: number
  guns?: number[]
  rise?: number
  /** Paint of the hatch; none when null. */
  hatch?: string | null
  ring?: boolean
}
/** A round turret with its ring. */
export function turret(
  x: number,
  z: number,
  r: number,
  h: number,
  paint: string,
  { len = 0.34, gun = 0.05, guns = [0], rise = 0.03, hatch = PAINT.cream, ring = true }: Turret = {},
) {
  if (ring) cylinder(x, 0, z, r, 0.05, blend(paint, '#1d2c66', 0.35), { b: 0.01, aoB: 0.03 })
  const base = z + (ring ? 0.04 : 0)
  const dome = [...Array(16)].map((_, k) => {
    const q = (((k + 1) / 16) * Math.PI) / 2
    return [r * 0.6 * (1 - Math.cos(q)), h * 0.38 + h * 0.62 * Math.sin(q)]
  })
  const profile = rings([[0.02, 0, 0.7], [0, h * 0.15], [0, h * 0.38], ...dome])
  tailToNose(
    () => loft(ellipse(r * 1.1, r), [x, 0, base], profile, paint, { mat: MAT.roof }),
    () => {
      const low = base + h * 0.45
      for (const y of guns) barrel([x + r * 0.8, y, low], [x + r + len, y, low + rise], gun, paint)
    },
  )
  if (hatch) cylinder(x - r * 0.25, r * 0.22, base + h * 0.93, r * 0.34, 0.045, hatch, { b: 0.02, aoB: 0.02 })
}

// ---------------------------------------------------------------- soldiers
const HEAD = 0.15
export function head(x: number, z: number, paint: string, skin: string) {
  const c = [x, 0, z]
  const p = ball(x, 0, z, HEAD, skin, { ...SOFT, spec: 0 })
  const on = (az: number, el: number) => {
    const n = [Math.cos(az) * Math.cos(el), Math.sin(az) * Math.cos(el), Math.sin(el)]
    return { at: n.map((v, i) => c[i] + v * HEAD), n }
  }
  for (const a of [-0.62, 0.62]) {
    const cheek = on(a, 0.12)
    spot(p, cheek.at, cheek.n, 0.026, '#ff9c7c', { ry: 0.018 })
  }
  for (const a of [-0.34, 0.34]) {
    const eye = on(a, 0.34)
    spot(p, eye.at, eye.n, 0.021, '#3b2350', { ry: 0.03 })
    spot(p, eye.at, eye.n, 0.008, '#fff', { dx: -0.5, dy: -1 })
  }
  helmet(c, paint)
}
/** The helmet leans back so that the face shows. */
function helmet(c: number[], paint: string) {
  const lean = -0.42
  const up = [Math.sin(lean), 0, Math.cos(lean)]
  const fore = [Math.cos(lean), 0, -Math.sin(lean)]
  const bowl = [...Array(14)].map((_, k) => {
    const q = (((k + 1) / 14) * Math.PI) / 2
    return [0.156 * Math.cos(q) + 0.002, 0.04 + 0.135 * Math.sin(q)]
  })
  const profile = [[0.165, 0, 0.7], [0.178, 0.012], [0.176, 0.032], [0.158, 0.04], ...bowl]
  lathe([c[0] - 0.015, c[1], c[2] + 0.035], profile, paint, { basis: [fore, [0, 1, 0], up] })
}
export function torso(paint: string) {
  const belt: Row[] = [
    [0.13, 0.035],
    [0.137, 0.035, 1, PAINT.cream],
    [0.137, 0.065, 1, PAINT.cream],
    [0.13, 0.067, 1, PAINT.cream],
  ]
  lathe(
    [0, 0, 0.1],
    [[0.08, 0, 0.7], [0.12, 0.02, 0.8], ...belt, [0.132, 0.07], [0.126, 0.14], [0.105, 0.2], [0.06, 0.235]],
    paint,
  )
}
export function arms(paint: string, skin: string, hands: Vector[]) {
  hands.forEach((hand, right) => {
    rod([0, right ? 0.125 : -0.125, 0.27], hand, 0.042, paint, { b: 0.9 })
    ball(hand[0], hand[1], hand[2], 0.04, skin, { ...SOFT, spec: 0 })
  })
}
/** A standing soldier; gun over the shoulder. */
export function soldier(
  x: number,
  y: number,
  paint: string,
  { k = 1, rot = 0, gun = true, skin = PAINT.skin, legs = PAINT.navy, boots = '#6b4a3c' } = {},
) {
  at(x, y, 0, rot, k, () => {
    for (const s of [-0.06, 0.06]) {
      rod([0, s, 0.02], [0, s, 0.14], 0.052, legs, { b: 0.5 })
      ball(0.03, s, 0.04, 0.06, boots, SOFT)
    }
    torso(paint)
    if (gun) {
      rod([-0.02, 0.12, 0.16], [0.13, 0.1, 0.5], 0.024, PAINT.gun, { b: 0.4, ...METAL })
      rod([0, 0.12, 0.14], [0.05, 0.11, 0.26], 0.034, PAINT.wood, { b: 0.5 })
    }
    arms(paint, skin, coords('.1 -.1 .19, .1 .1 .21'))
    head(0, 0.44, paint, skin)
  })
}
/** A soldier without legs, for seats; the seat is at z, the hands reach forward. */
export function rider(
  x: number,
  y: number,
  z: number,
  paint: string,
  { k = 0.8, reach = 0.17, skin = PAINT.skin } = {},
) {
  at(x, y, z - 0.1 * k, 0, k, () => {
    torso(paint)
    arms(paint, skin, [
      [reach, -0.1, 0.22],
      [reach, 0.1, 0.22],
    ])
    head(0, 0.44, paint, skin)
  })
}
