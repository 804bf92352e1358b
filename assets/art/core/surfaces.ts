// Paint on solids. face(), plane() and wrap() span a flat or round surface; draw() puts shapes on it.
// On a surface u runs to the right of the screen and v upwards, in tiles, from the point given.
import { blend, dyed, MAT, type Material, shade, toHex } from './colour'
import { roundedRect } from './outlines'
import {
  cross,
  currentFrame,
  directionToWorld,
  dot,
  halfWidth,
  inFrame,
  type Point,
  point,
  scaleHere,
  toViewer,
  unit,
  type Vector,
} from './space'
import { between, linear } from './svg'
import { cover, type Part, path, round } from './toy'

// ---------------------------------------------------------------- flat shapes, as points [u, v]
const ring = (n: number, at: (k: number) => Point) => Array.from({ length: n }, (_, k) => at(k))
export const flat = {
  rect: (w: number, h: number, r = 0.02, u = 0, v = 0): Point[] =>
    roundedRect(w, h, Math.max(r, 0.001), 4)
      .at(0)
      .map(p => [p[0] + u, p[1] + v]),
  circle: (r: number, u = 0, v = 0, n = 28): Point[] =>
    ring(n, k => [u + Math.cos((k / n) * 2 * Math.PI) * r, v + Math.sin((k / n) * 2 * Math.PI) * r]),
  /** A door or barrel gate: a rectangle under a half circle. */
  arch: (w: number, h: number, u = 0, v = 0): Point[] => [
    [u - w / 2, v - h / 2],
    [u + w / 2, v - h / 2],
    ...ring(13, k => [
      u + (Math.cos((k / 12) * Math.PI) * w) / 2,
      v + h / 2 - w / 2 + (Math.sin((k / 12) * Math.PI) * w) / 2,
    ]),
  ],
  star: (r: number, u = 0, v = 0, waist = 0.5, points = 5, turn = Math.PI / 2): Point[] =>
    ring(points * 2, k => {
      const a = turn + (k / points) * Math.PI
      const radius = k % 2 ? r * waist : r
      return [u + Math.cos(a) * radius, v + Math.sin(a) * radius]
    }),
}

// ---------------------------------------------------------------- surfaces
export interface Surface {
  /** The solid that carries the paint. */
  part: Part
  /** Its normal in the world. */
  n: Vector
  /** Whether the viewer sees it. */
  vis: boolean
  /** A place on it → pixels on the screen. */
  map(u: number, v: number): Point
}
function surface(
  part: Part,
  normal: Vector,
  place: (u: number, v: number) => Vector,
  barely = 0.02,
): Surface {
  const frame = currentFrame()
  const n = directionToWorld(normal)
  const map = (u: number, v: number) =>
    inFrame(frame, () => {
      const [x, y, z] = place(u, v)
      return point(x, y, z)
    })
  return { part, n, vis: dot(n, toViewer) > barely, map }
}
/** The flat surface through `from` along two directions. */
export const plane = (part: Part, from: Vector, along: Vector, up: Vector) =>
  surface(part, unit(cross(along, up)), (u, v) => from.map((c, i) => c + along[i] * u + up[i] * v))

const SIDES = {
  '+x': { along: [0, -1, 0], up: [0, 0, 1], normal: [1, 0, 0] },
  '+y': { along: [1, 0, 0], up: [0, 0, 1], normal: [0, 1, 0] },
  '-x': { along: [0, 1, 0], up: [0, 0, 1], normal: [-1, 0, 0] },
  '-y': { along: [-1, 0, 0], up: [0, 0, 1], normal: [0, -1, 0] },
  z: { along: [1, 0, 0], up: [0, -1, 0], normal: [0, 0, 1] },
}
export type Side = keyof typeof SIDES
/** A side of a box: '+x' is its right wall on the screen, '+y' its left wall, 'z' its top. */
export function face(part: Part, side: Side, from: Vector) {
  const { along, up, normal } = SIDES[side]
  return surface(part, normal, (u, v) => from.map((c, i) => c + along[i] * u + up[i] * v))
}
/** The wall of a drum of radius r around an angle: 0 looks to the lower right, π/2 to the lower left. */
export const wrap = (part: Part, [x, y, z]: Vector, r: number, angle: number) =>
  surface(
    part,
    [Math.cos(angle), Math.sin(angle), 0],
    (u, v) => {
      const a = angle - u / r
      return [x + Math.cos(a) * r, y + Math.sin(a) * r, z + v]
    },
    -0.3,
  )

// ---------------------------------------------------------------- paint
export interface Paint {
  /** False keeps the colour as it is; otherwise the sun shades it. */
  lit?: boolean
  mat?: Material
  op?: number
  stroke?: string
  sw?: number
}
/** Draws a shape on a surface. */
export function draw(on: Surface, points: Point[], fill: string, paint: Paint = {}) {
  const { lit = true, mat = MAT.soft, op = 1, stroke, sw = 1 } = paint
  if (!on.vis) return
  const colour = lit && fill.startsWith('#') ? toHex(shade(fill, on.n, mat)) : dyed(fill)
  const line = stroke ? ` stroke="${dyed(stroke)}" stroke-width="${sw}" stroke-linejoin="round"` : ''
  const drawn = points.map(([u, v]) => on.map(u, v))
  cover(on.part, drawn, stroke ? sw / 2 : 0)
  const thin = op < 1 ? ` opacity="${op}"` : ''
  on.part.svg.push(`<path d="${path(drawn)}" fill="${colour}"${thin}${line}/>`)
}
/** A dot on a round part, at a local point with its normal (eyes, rivets). dx and dy move it by pixels. */
export function spot(
  part: Part,
  at: Vector,
  normal: Vector,
  r: number,
  fill: string,
  { ry = r, dx = 0, dy = 0 } = {},
) {
  if (dot(directionToWorld(normal), toViewer) < 0.12) return
  const [x, y] = point(at[0], at[1], at[2])
  const k = halfWidth * scaleHere()
  const middle = `cx="${round(x + dx)}" cy="${round(y + dy)}"`
  part.svg.push(`<ellipse ${middle} rx="${(r * k).toFixed(2)}" ry="${(ry * k).toFixed(2)}" fill="${fill}"/>`)
}
/** A fill from one colour down to another. */
export const fade = (top: string, bottom: string) =>
  linear([
    [0, top],
    [1, bottom],
  ])
/** Cloth in the wind: lit crests and one violet fold between the screen columns x0 and x1. */
export function waveFill(paint: string, x0: number, x1: number) {
  const crest = blend(paint, '#fff0be', 0.25)
  const fold = blend(paint, '#3c1e6e', 0.32)
  return between(
    [
      [0, crest],
      [0.35, paint],
      [0.62, fold],
      [1, crest],
    ],
    [x0, 0],
    [x1, 0],
  )
}

// Glass mirrors the sky: brighter on walls that face the sun.
const GLASS = { sunny: ['#54b6ea', '#bdeeff'], shady: ['#2b5f9c', '#3f86bf'] }
export interface WindowLook {
  frame?: string
  /** Its colours from top to bottom. */
  glass?: string[]
}
/** A window in a thick frame, with deep glass and one glint. */
export function windowAt(on: Surface, u: number, v: number, w: number, h: number, look: WindowLook = {}) {
  if (!on.vis) return
  const { frame = '#fff3d8', glass = on.n[0] > on.n[1] ? GLASS.shady : GLASS.sunny } = look
  const pane = (more: number, dy = 0) =>
    flat.rect(w + more, h + more, Math.min(w + more, h + more) * 0.25, u, v + dy)
  draw(on, pane(0.07, -0.012), '#6a4a58', { op: 0.45 })
  draw(on, pane(0.07), frame, { mat: MAT.gloss })
  draw(on, pane(0), fade(glass[0], glass[1]))
  const glint = [
    [u - w * 0.36, v + h * 0.08],
    [u - w * 0.1, v + h * 0.4],
    [u + w * 0.12, v + h * 0.4],
    [u - w * 0.36, v - h * 0.22],
  ]
  draw(on, glint, '#ffffff', { lit: false, op: 0.55 })
}
