// Flat tin pieces that face the viewer; most icons and every hat badge are made of them.
// Places are given as seen from the front: u to the right, n towards the viewer, z up.
import { blend, dyed } from './colour'
import { type LoftOptions, loft, type Ring } from './loft'
import { circle, type Outline, roundedRect } from './outlines'
import { coords, type Point, toViewer } from './space'
import { draw, flat, type Paint, plane, type Surface } from './surfaces'
import { between, type Stop, stroke, track } from './svg'
import { cover } from './toy'

const D = Math.SQRT1_2
const RIGHT = [D, -D, 0]
const UP = [0, 0, 1]
const NEAR = [D, D, 0]
export const front = (u: number, n: number, z: number): [number, number, number] => [
  D * (u + n),
  D * (n - u),
  z,
]

interface SlabPlace {
  u?: number
  z?: number
  n?: number
  /** How round its edges are. */
  b?: number
}
/** A plate of the given depth with round edges. Returns its front, to paint on. */
export function slab(
  outline: Outline,
  depth: number,
  paint: string,
  { u = 0, z = 0, n = 0, b: bevel = 0.05, ...options }: LoftOptions & SlabPlace = {},
): Surface {
  const profile: Ring[] = []
  const arc = (k: number, steps: number) => ((k / steps) * Math.PI) / 2
  for (let k = 0; k <= 4; k++)
    profile.push({ i: bevel * (1 - Math.sin(arc(k, 4))), h: bevel * (1 - Math.cos(arc(k, 4))) })
  for (let k = 0; k <= 5; k++)
    profile.push({ i: bevel * (1 - Math.cos(arc(k, 5))), h: depth - bevel + bevel * Math.sin(arc(k, 5)) })
  const part = loft(outline, front(u, n - depth / 2, z), profile, paint, {
    basis: [RIGHT, UP, NEAR],
    ...options,
  })
  return { ...plane(part, front(u, n + depth / 2, z), RIGHT, UP), vis: true }
}
/** Carries paint only. Points land on the screen as if painted at n = 0, however near the canvas is. */
export function canvas(n = 0, z = 0) {
  const slope = toViewer[2] / Math.hypot(toViewer[0], toViewer[1])
  const on = slab(circle(0.01), 0.01, '#ffffff', { n, z: z + n * slope, b: 0.003 })
  on.part.svg.length = 0
  return on
}

// ---------------------------------------------------------------- paint
export const paint = (on: Surface, points: Point[], colour: string, options?: Paint) =>
  draw(on, points, colour, { lit: false, ...options })
/** A painted disc at (u, v). */
export const disc = (on: Surface, r: number, colour: string, u = 0, v = 0, options?: Paint) =>
  paint(on, flat.circle(r, u, v, 32), colour, options)
export function pen(on: Surface, points: Point[], colour: string, width: number) {
  const drawn = points.map(([u, v]) => on.map(u, v))
  cover(on.part, drawn, width / 2)
  on.part.svg.push(stroke(track(drawn), colour, width))
}
export const goldStar = (on: Surface, r: number, u = 0, v = 0, fill = '#fff3b8', rim = '#d98a12') =>
  paint(on, flat.star(r, u, v, 0.52), fill, { stroke: rim, sw: 1.2 })

/** A thick sign of any outline, convex or not: dark side to the lower right, lit front. Returns its front. */
export function sign(points: Point[], colour: string, dark: string, depth = 0.12, n = 0) {
  const on = canvas(n)
  const layers = 10
  const behind = (k: number) => points.map(([u, v]) => [u + k * 0.55, v - k * 0.9])
  for (let i = layers; i >= 0; i--) paint(on, behind((i / layers) * depth), dark, { stroke: dark, sw: 3 })
  const light = slopedLight(
    points.map(([u, v]) => on.map(u, v)),
    colour,
    dark,
  )
  paint(on, points, light, { stroke: blend(colour, '#ffffff', 0.35), sw: 2.2 })
  return on
}
/** From the upper left to the lower right corner of a shape on the screen. */
function slopedLight(points: Point[], colour: string, dark: string) {
  const corner = (pick: typeof Math.min) => [0, 1].map(i => pick(...points.map(p => p[i])))
  const tones: Stop[] = [
    [0, blend(colour, '#ffffff', 0.55)],
    [0.45, dyed(colour)],
    [1, blend(colour, dark, 0.45)],
  ]
  return between(tones, corner(Math.min), corner(Math.max))
}

// ---------------------------------------------------------------- outlines as points; angles in degrees
export const arc = (r: number, from: number, to: number, u = 0, v = 0, n = 16) =>
  Array.from({ length: n + 1 }, (_, i) => {
    const a = ((from + ((to - from) * i) / n) * Math.PI) / 180
    return [u + Math.cos(a) * r, v + Math.sin(a) * r]
  })
/** Points turned, scaled by k, then moved. */
export function turned(points: Point[], degrees: number, u = 0, v = 0, k = 1) {
  const a = (degrees * Math.PI) / 180
  const cos = Math.cos(a) * k
  const sin = Math.sin(a) * k
  return points.map(([x, y]) => [u + x * cos - y * sin, v + x * sin + y * cos])
}
export const rounded = (w: number, h: number, r: number, u = 0, v = 0) =>
  roundedRect(w, h, r, 6)
    .at(0)
    .map(p => [p[0] + u, p[1] + v])
const TOOTH = coords('0 0, .14 1, .42 1, .56 0') // along the rim, and how far out
export const cog = (r: number, teeth = 8, depth = 0.24) =>
  Array.from({ length: teeth }, (_, i) =>
    TOOTH.map(([along, out]) => {
      const a = ((i + along) / teeth) * 2 * Math.PI
      const radius = r * (1 - depth * (1 - out))
      return [Math.cos(a) * radius, Math.sin(a) * radius]
    }),
  ).flat()
