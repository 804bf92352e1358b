// What buildings share: plates, walls with windows and doors, roofs.
import { blend, MAT } from './colour'
import { type LoftOptions, loft, type Ring } from './loft'
import { METAL, PAINT } from './paints'
import { ball, box, cylinder, lathe, type Row, type Wall } from './solids'
import { at, coords, unit } from './space'
import { draw, face, flat, type Surface, type WindowLook, windowAt, wrap } from './surfaces'
import { type Drawing, type Placement, toy } from './toy'

// ---------------------------------------------------------------- buildings stand on plates
const FLOOR = 0.08 // the height on which a building starts
const STEEL_RIM = '#c9d8ee'

/** The plate's rim tells the level: stone, steel from 3, brass from 4, an enamel ring from 7, corner studs at 10. */
export function plate(level: number, paint: string, size = 0.9, floor: string = PAINT.stone) {
  const r = size * 0.19
  if (level < 3) {
    box(0, 0, 0, size, size, 0.075, floor, { r, b: 0.03 })
    return
  }
  box(0, 0, 0, size, size, 0.05, level < 4 ? STEEL_RIM : PAINT.gold, { r, b: 0.02, ...METAL })
  if (level > 6) box(0, 0, 0.045, size - 0.05, size - 0.05, 0.022, paint, { r: r - 0.015, b: 0.01, aoB: 0 })
  const inset = level > 6 ? 0.13 : 0.08
  box(0, 0, 0.05, size - inset, size - inset, 0.035, floor, { r: r - inset / 3, b: 0.02, aoB: 0.01 })
  if (level > 9) plateStuds(size / 2 - 0.085)
}
function plateStuds(e: number) {
  for (const [x, y] of [
    [-e, e],
    [e, -e],
    [e, e],
  ])
    ball(x, y, 0.085, 0.04, PAINT.gold, METAL)
}

/** Draws one level of a line of buildings. */
export type Line = (level?: number, placement?: Placement) => Drawing
/** A line of buildings: build(level) draws with z = 0 on the plate. */
export const line =
  (
    paint: string | ((level: number) => string),
    build: (level: number) => void,
    { size = 0.9, floor }: { size?: number; floor?: string } = {},
  ): Line =>
  (level = 1, placement = {}) =>
    toy(() => {
      plate(level, typeof paint === 'string' ? paint : paint(level), size, floor)
      at(0, 0, FLOOR, 0, 1, () => build(level))
    }, placement)

// ---------------------------------------------------------------- walls and what is on them
/** Four walls around (x, y). Returns the two visible faces to paint on, each from the middle of its foot. */
export function walls(
  x: number,
  y: number,
  z: number,
  w: number,
  d: number,
  h: number,
  paint = PAINT.cream,
  { r = 0.1, eaves = 0.12, ...options }: LoftOptions & Wall & { r?: number; eaves?: number } = {},
) {
  const body = box(x, y, z, w, d, h, paint, { r, b: 0, aoT: eaves, ...options })
  return { left: face(body, '+y', [x, y + d / 2, z]), right: face(body, '+x', [x + w / 2, y, z]) }
}
/** A round wall. Returns the function angle → face: 0 looks to the lower right, π/2 to the lower left. */
export function drum(
  x: number,
  y: number,
  z: number,
  r: number,
  h: number,
  paint = PAINT.cream,
  { eaves = 0.1, ...options }: LoftOptions & Wall & { eaves?: number } = {},
) {
  const body = cylinder(x, y, z, r, h, paint, { b: 0, aoT: eaves, ...options })
  return (angle: number) => wrap(body, [x, y, z], r, angle)
}
/** Windows at every pair of the given places along the wall (us) and heights (vs). */
export function windows(wall: Surface, us: number[], vs: number[], w = 0.14, h = 0.16, look?: WindowLook) {
  for (const u of us) for (const v of vs) windowAt(wall, u, v, w, h, look)
}
export function door(wall: Surface, u: number, w: number, h: number, paint = PAINT.wood) {
  draw(wall, flat.arch(w + 0.07, h + 0.035, u, (h + 0.035) / 2), PAINT.cream, { mat: MAT.gloss })
  draw(wall, flat.arch(w, h, u, h / 2), paint, { mat: MAT.gloss })
  draw(wall, flat.arch(w * 0.66, h * 0.72, u, h * 0.42), blend(paint, '#3b1c40', 0.22))
  draw(wall, flat.circle(0.016, u + w * 0.28, h * 0.42), PAINT.gold, { lit: false })
}
/** A roller gate under a warning stripe. */
export function gate(wall: Surface, u: number, w: number, h: number) {
  draw(wall, flat.rect(w + 0.08, h + 0.04, 0.05, u, h / 2 + 0.02), PAINT.cream, { mat: MAT.gloss })
  draw(wall, flat.rect(w, h, 0.04, u, h / 2), '#3f4d7c')
  const slat = (i: number) => flat.rect(w, h * 0.17, 0.01, u, h * (0.125 + 0.235 * i))
  for (let i = 0; i < 4; i++) draw(wall, slat(i), i % 2 ? '#5d6fa6' : '#6c80b8')
  hazard(wall, u, h + 0.02, w + 0.08, 0.06)
}
export function hazard(on: Surface, u: number, v: number, w: number, h: number, stripes = 6) {
  draw(on, flat.rect(w, h, 0.015, u, v), PAINT.gold)
  const step = w / stripes
  const lean = Math.min(h * 0.6, step * 0.5)
  const low = v - h / 2
  const high = v + h / 2
  for (let i = 0; i < stripes; i++) {
    const left = u - w / 2 + i * step
    const right = left + step * 0.5
    draw(
      on,
      [
        [left, low],
        [right, low],
        [right + lean, high],
        [left + lean, high],
      ],
      '#3a3560',
    )
  }
}

// ---------------------------------------------------------------- roofs
/** A pointed cap for a round tower. */
export function spire(
  x: number,
  y: number,
  z: number,
  r: number,
  h: number,
  paint: string,
  knob = PAINT.gold,
) {
  const slope = Array.from(
    { length: 14 },
    (_, i): Row => [r * (1 - (i + 1) / 14) + 0.003, 0.05 + h * ((i + 1) / 14) ** 0.85],
  )
  lathe([x, y, z], [[r * 0.95, 0, 0.7], [r, 0.02], [r, 0.05], ...slope], paint, { mat: MAT.roof })
  ball(x, y, z + h + 0.06, Math.max(0.03, r * 0.17), knob)
}
/** A barrel roof along the axis x or y; wall lifts its arch. */
export function vault(
  x: number,
  y: number,
  z: number,
  length: number,
  width: number,
  height: number,
  paint: string,
  { axis = 'x', wall = 0, ...options }: LoftOptions & { wall?: number } = {},
) {
  const half = width / 2
  const steps = 22
  const bevel = 0.04
  const section = [
    [-half, 0, -1, 0],
    [-half, 0, 0, -1],
    [half, 0, 0, -1],
    [half, 0, 1, 0],
  ] // points with their normals
  if (wall) section.push([half, wall, 1, 0])
  for (let k = wall ? 1 : 0; k <= steps; k++) {
    const a = (k / steps) * Math.PI
    const [nu, nv] = unit([Math.cos(a) / half, Math.sin(a) / height, 0])
    section.push([Math.cos(a) * half, wall + Math.sin(a) * height, nu, nv])
  }
  const outline = {
    at: (inset: number) =>
      section.map(([u, v, nu, nv]) => [u - nu * inset, v - Math.max(0, nv) * inset, nu, nv]),
  }
  const profile: Ring[] = [
    { i: 0, h: 0 },
    { i: 0, h: length - bevel },
  ]
  for (let k = 1; k <= 5; k++) {
    const a = (k / 10) * Math.PI
    profile.push({ i: bevel * (1 - Math.cos(a)), h: length - bevel + bevel * Math.sin(a) })
  }
  return axis === 'x'
    ? loft(outline, [x - length / 2, y, z], profile, paint, {
        basis: coords('0 1 0, 0 0 1, 1 0 0'),
        ...options,
      })
    : loft(outline, [x, y - length / 2, z], profile, paint, {
        basis: coords('-1 0 0, 0 0 1, 0 1 0'),
        ...options,
      })
}
export function chimney(
  x: number,
  y: number,
  z: number,
  h: number,
  { paint = PAINT.cream, cap = PAINT.coral, r = 0.055 } = {},
) {
  cylinder(x, y, z, r, h, paint, { b: 0.01, aoB: 0 })
  cylinder(x, y, z + h - 0.01, r * 1.3, 0.06, cap, { b: 0.02, aoB: 0 })
}
