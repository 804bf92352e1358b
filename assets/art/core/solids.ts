// The fat tin shapes that everything is built from: boxes, drums, roofs, turned shapes, bars, wheels, balls.
import { lit, MAT, type Material, shade, toHex } from './colour'
import { uid } from './definitions'
import { glow, type LoftOptions, loft, type Ring } from './loft'
import { circle, cushion, roundedRect } from './outlines'
import {
  cross,
  directionToWorld,
  elevation,
  halfWidth,
  halfway,
  iso,
  onScreen,
  type Point,
  scaleHere,
  toLight,
  toWorld,
  unit,
  type Vector,
} from './space'
import { addPart, cover, type Part, path, round } from './toy'

// ---------------------------------------------------------------- boxes and drums
const quarter = (k: number, n: number) => ((k / n) * Math.PI) / 2
/** How many rings show a bend or shade of this length, in tiles: one for each few pixels, but no more than `most`. */
const steps = (length: number, most: number, pixels = 3) =>
  Math.max(2, Math.min(most, Math.ceil((length * scaleHere() * halfWidth * 1.4) / pixels)))
/**
 * The profile of a wall of height h: b rounds its upper edge, b0 its lower one; the lowest aoB lie in the shade of the
 * ground, the highest aoT in that of the eaves.
 */
export interface Wall {
  b?: number
  b0?: number
  aoB?: number
  aoT?: number
}
function wallProfile(h: number, { b = 0, b0 = 0, aoB = 0.14, aoT = 0 }: Wall): Ring[] {
  const dark = 0.62
  const foot = b0
  const head = h - b
  const open = foot + Math.min(aoB, (head - foot) * 0.6)
  const eaves = Math.max(open, head - aoT)
  const rise = (n: number, ring: (k: number) => Ring) => Array.from({ length: n }, (_, k) => ring(k))
  const [low, high, bend] = [steps(open - foot, 9), steps(aoT, 9), steps(b, 5, 1.5)]
  return [
    ...(b0
      ? rise(3, k => ({
          i: b0 * (1 - Math.sin(quarter(k, 3))),
          h: b0 * (1 - Math.cos(quarter(k, 3))),
          ao: dark,
        }))
      : []),
    ...(open > foot
      ? rise(low, k => ({ i: 0, h: foot + ((open - foot) * k) / low, ao: dark + ((1 - dark) * k) / low }))
      : [{ i: 0, h: foot }]),
    { i: 0, h: open },
    ...(aoT
      ? rise(high, k => {
          const share = k / (high - 1)
          return { i: 0, h: eaves + (head - eaves) * share, ao: 1 - 0.5 * share }
        })
      : [{ i: 0, h: head }]),
    ...(b
      ? rise(bend, k => ({
          i: b * (1 - Math.cos(quarter(k + 1, bend))),
          h: head + b * Math.sin(quarter(k + 1, bend)),
        }))
      : []),
  ]
}
/** A box around (x, y) that stands on z; r rounds its plan, b, b0, aoB and aoT as in wallProfile. */
export const box = (
  x: number,
  y: number,
  z: number,
  w: number,
  d: number,
  h: number,
  paint: string,
  { r = 0.08, b = 0.05, b0, aoB, aoT, ...options }: LoftOptions & Wall & { r?: number } = {},
) => loft(roundedRect(w, d, r), [x, y, z], wallProfile(h, { b, b0, aoB, aoT }), paint, options)
/** A round tower or drum. */
export const cylinder = (
  x: number,
  y: number,
  z: number,
  r: number,
  h: number,
  paint: string,
  { b = 0.04, b0, aoB, aoT, ...options }: LoftOptions & Wall = {},
) => loft(circle(r), [x, y, z], wallProfile(h, { b, b0, aoB, aoT }), paint, options)

// ---------------------------------------------------------------- roofs
/** A hipped roof that bulges like a pillow; w and d include its overhang. */
export function pillow(
  x: number,
  y: number,
  z: number,
  w: number,
  d: number,
  h: number,
  paint: string,
  { r = 0.12, lip = 0.05, mat = MAT.roof, ...options }: LoftOptions & { r?: number; lip?: number } = {},
) {
  const half = Math.min(w, d) / 2
  const n = steps(half + h, 26)
  const rings: Ring[] = [
    { i: 0.03, h: 0, ao: 0.7 },
    { i: 0, h: lip * 0.4 },
    { i: 0, h: lip },
  ]
  for (let k = 1; k <= n; k++) {
    const inward = 1 - (1 - k / n) ** 1.15
    rings.push({ i: half * inward * 0.995, h: lip + (h - lip) * Math.sin((inward * Math.PI) / 2) ** 0.78125 })
  }
  return loft(cushion(w, d, r, 0.55), [x, y, z], rings, paint, { capGloss: false, mat, ...options })
}
export function dome(
  x: number,
  y: number,
  z: number,
  r: number,
  h: number,
  paint: string,
  { lip = 0, mat = MAT.roof, ...options }: LoftOptions & { lip?: number } = {},
) {
  const n = steps(r + h, 24)
  const rings: Ring[] = lip ? [{ i: 0, h: 0 }] : []
  for (let k = 0; k <= n; k++)
    rings.push({
      i: (r - 0.02) * (1 - Math.cos(quarter(k, n))),
      h: lip + (h - lip) * Math.sin(quarter(k, n)),
    })
  return loft(circle(r), [x, y, z], rings, paint, { capGloss: false, mat, ...options })
}

// ---------------------------------------------------------------- turned shapes
/** [radius or inset, height, openness, paint]; the last two may be left out. */
export type Row = [number, number, number?, string?] | number[]
const ring = ([i, h, ao, col]: Row): Ring => ({ i, h, ao, col: typeof col === 'string' ? col : undefined })
/** A profile from short rows of [inset, height, openness, paint]. */
export const rings = (rows: Row[]) => rows.map(ring)

/** A shape from the lathe. profile: rows of [radius, height, openness, paint] from the foot up. */
export function lathe(
  position: Vector,
  profile: Row[],
  paint: string,
  { seg = 36, ...options }: LoftOptions & { seg?: number } = {},
) {
  const widest = Math.max(...profile.map(([r]) => r))
  const shape = profile.map(ring).map(row => ({ ...row, i: widest - row.i }))
  return loft(circle(widest, seg), position, shape, paint, { capGloss: false, ...options })
}
/** A soft curve through a few lathe points, in steps too short to be seen. */
export function smooth(points: Point[]): Point[] {
  const soft: Point[] = []
  for (let i = 0; i < points.length - 1; i++) {
    const a = points[Math.max(0, i - 1)]
    const b = points[i]
    const c = points[i + 1]
    const d = points[Math.min(points.length - 1, i + 2)]
    const k = steps(Math.hypot(c[0] - b[0], c[1] - b[1]), 16, 1.6)
    for (let j = 0; j < k; j++) soft.push([0, 1].map(q => bend(a[q], b[q], c[q], d[q], j / k)))
  }
  return [...soft, points[points.length - 1]]
}
/** From b to c as t goes from 0 to 1, in a curve that also suits its neighbours a and d. */
const bend = (a: number, b: number, c: number, d: number, t: number) =>
  b + 0.5 * t * (c - a + t * (2 * a - 5 * b + 4 * c - d + t * (3 * b - a - 3 * c + d)))
/** A round bar from a to b; r2 is its radius at b, b the share of the radius that rounds its ends. */
export function rod(
  a: Vector,
  b: Vector,
  r: number,
  paint: string,
  { r2 = r, b: rounding = 0.4, ...options }: LoftOptions & { r2?: number; b?: number; seg?: number } = {},
) {
  const way = b.map((v, i) => v - a[i])
  const length = Math.hypot(...way)
  const axis = way.map(v => v / length)
  const eu = unit(cross(Math.abs(axis[2]) > 0.9 ? [1, 0, 0] : [0, 0, 1], axis))
  const bevel = r * rounding
  const profile: Row[] = []
  const n = steps(bevel, 4, 1.5)
  for (let k = 0; k <= n; k++)
    profile.push([r - bevel * (1 - Math.sin(quarter(k, n))), bevel * (1 - Math.cos(quarter(k, n)))])
  for (let k = 0; k <= n; k++)
    profile.push([
      r2 - bevel * (1 - Math.cos(quarter(k, n))),
      length - bevel + bevel * Math.sin(quarter(k, n)),
    ])
  return lathe(a, profile, paint, { basis: [eu, cross(axis, eu), axis], seg: 24, ...options })
}
/** A bent bar: on(k) gives its points, radius(k) its thickness, for k from 0 to 1 (springs, arms, arcs of water). */
export function hose(
  on: (k: number) => Vector,
  radius: (k: number) => number,
  paint: string,
  {
    n = 16,
    colour = () => paint,
    ...options
  }: LoftOptions & { n?: number; colour?: (k: number) => string } = {},
) {
  for (let i = 0; i < n; i++) {
    const from = i / n
    const to = (i + 1.12) / n // pieces overlap a little, so that bends stay closed
    const r2 = radius(Math.min(1, to))
    const cap = i === 0 || i === n - 1
    rod(on(from), on(to), radius(from), colour(from), { r2, b: 0, cap, ...options })
  }
}
/** A disc of width w that stands upright and turns around the axis x or y. */
export function wheel(
  x: number,
  y: number,
  z: number,
  r: number,
  w: number,
  paint: string,
  { axis = 'y', b = 0.03, ...options }: LoftOptions & { b?: number } = {},
) {
  const n = steps(b, 4, 1.5)
  const bend = Array.from({ length: n + 1 }, (_, k) => quarter(k, n))
  const rings = [
    ...bend.map(a => ({ i: b * (1 - Math.sin(a)), h: b * (1 - Math.cos(a)) })),
    ...bend.map(a => ({ i: b * (1 - Math.cos(a)), h: w - b + b * Math.sin(a) })),
  ]
  return loft(circle(r, 30), axis === 'y' ? [x, y - w / 2, z] : [x - w / 2, y, z], rings, paint, {
    axis,
    ...options,
  })
}

// ---------------------------------------------------------------- balls and sheets
export interface Ball {
  /** Stretches its height. */
  sz?: number
  mat?: Material
  /** Scales its glint. */
  spec?: number
  noShadow?: boolean
}
export function ball(
  x: number,
  y: number,
  z: number,
  r: number,
  paint: string,
  { sz = 1, mat = MAT.gloss, spec = 1, noShadow }: Ball = {},
): Part {
  const centre = toWorld([x, y, z])
  const radius = r * scaleHere()
  const [cx, cy] = iso(centre[0], centre[1], centre[2])
  const rx = radius * halfWidth * Math.SQRT2
  const ry = rx * Math.hypot(Math.sin(elevation), sz * Math.cos(elevation))
  const [sunX, sunY] = shareOnScreen(toLight)
  const [glintX, glintY] = shareOnScreen(halfway)
  const id = uid()
  const stops = Array.from({ length: 9 }, (_, i) => {
    const colour = lit(paint, 0.5 * Math.cos((i / 8) * Math.PI * 0.78) + 0.5)
    return `<stop offset="${(i / 8).toFixed(2)}" stop-color="${toHex(colour)}"/>`
  })
  const place =
    `translate(${round(cx + sunX * rx * 0.62)} ${round(cy + sunY * ry * 0.62)})` +
    ` scale(${round(rx * 1.62)} ${round(ry * 1.62)})`
  const svg = [
    `<radialGradient id="${id}" gradientUnits="userSpaceOnUse" cx="0" cy="0" r="1" gradientTransform="${place}">`,
    ...stops,
    '</radialGradient>',
    `<ellipse cx="${round(cx)}" cy="${round(cy)}" rx="${round(rx)}" ry="${round(ry)}" fill="url(#${id})"/>`,
  ]
  if (mat.shine > 0.2 && spec)
    svg.push(
      glow(
        cx + glintX * rx * 0.75,
        cy + glintY * ry * 0.78,
        rx * 0.2 * spec,
        ry * 0.13 * spec,
        mat.shine > 0.5 ? 0.9 : 0.45,
      ),
    )
  const part = addPart(ballPoints(centre, radius, sz), svg, { noShadow })
  cover(part, [
    [cx - rx, cy - ry],
    [cx + rx, cy + ry],
  ])
  return part
}
/** A direction in space → its share to the right and down on the screen. */
const shareOnScreen = ([x, y, z]: Vector): Point => [
  (x - y) * Math.SQRT1_2,
  (x + y) * Math.sin(elevation) * Math.SQRT1_2 - z * Math.cos(elevation),
]
/** Enough points of the surface to sort it and to cast its shadow. */
function ballPoints([x, y, z]: Vector, r: number, sz: number): Vector[] {
  const points = [
    [x, y, z + r * sz],
    [x, y, z - r * sz],
  ]
  for (let i = 0; i < 12; i++) {
    const a = (i / 6) * Math.PI
    for (const up of [-0.7, 0, 0.7])
      points.push([
        x + r * Math.cos(a) * Math.cos(up),
        y + r * Math.sin(a) * Math.cos(up),
        z + r * sz * Math.sin(up),
      ])
  }
  return points
}
export interface Sheet {
  /** Its corners in space. */
  pts: Vector[]
  /** Its normal. */
  n: Vector
  ao?: number
}
/** Thin sheets as one part: leaves, cloth. */
export function facets(sheets: Sheet[], paint: string, mat: Material = MAT.soft) {
  const svg = sheets.map(({ pts, n, ao }) => {
    const colour = toHex(shade(paint, directionToWorld(unit(n)), mat, ao))
    const outline = path(onScreen(pts.map(toWorld)))
    return `<path d="${outline}" fill="${colour}" stroke="${colour}" stroke-width=".4" stroke-linejoin="round"/>`
  })
  return addPart(
    sheets.flatMap(s => s.pts.map(toWorld)),
    svg,
  )
}
