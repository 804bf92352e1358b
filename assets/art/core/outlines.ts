// Plans from which solids are raised, counter-clockwise.
import { type Point, unit } from './space'

/** A point of a rim: [u, v, normal u, normal v]. */
export type RimPoint = number[]
export interface Outline {
  /** The rim, cut evenly by the inset as a bevel does. */
  at(inset: number): RimPoint[]
}

const SMALLEST = 0.0005
const quarterTurn = Math.PI / 2

/** Four corners with arcs of a radius that depends on the half sizes left after the inset. */
function fourCorners(
  w: number,
  d: number,
  steps: number,
  radiusAt: (inset: number, half: number) => number,
): Outline {
  return {
    at(inset) {
      const halfW = Math.max(w / 2 - inset, 0.0008)
      const halfD = Math.max(d / 2 - inset, 0.0008)
      const r = radiusAt(inset, Math.min(halfW, halfD))
      const points: RimPoint[] = []
      for (let corner = 0; corner < 4; corner++) {
        const u = (corner === 0 || corner === 3 ? 1 : -1) * (halfW - r)
        const v = (corner < 2 ? 1 : -1) * (halfD - r)
        for (let k = 0; k <= steps; k++) {
          const a = (corner + k / steps) * quarterTurn
          points.push([u + Math.cos(a) * r, v + Math.sin(a) * r, Math.cos(a), Math.sin(a)])
        }
      }
      return points
    },
  }
}
/** A rectangle w × d with corners of radius r. */
export function roundedRect(w: number, d: number, r: number, steps = 7): Outline {
  const corner = Math.min(r, w / 2 - 0.001, d / 2 - 0.001)
  return fourCorners(w, d, steps, (inset, half) => Math.min(Math.max(corner - inset, SMALLEST), half))
}
/** The same, but rounder the further it is cut: for roofs that bulge up to one point. */
export const cushion = (w: number, d: number, r: number, roundness = 0.5, steps = 9): Outline =>
  fourCorners(w, d, steps, (inset, half) => Math.min(half, Math.max(r - inset, half * roundness)))

export const circle = (r: number, n = 36): Outline => ellipse(r, r, n)
export const ellipse = (ru: number, rv: number, n = 36): Outline => ({
  at: inset =>
    Array.from({ length: n }, (_, k) => {
      const a = (k / n) * 2 * Math.PI
      const c = Math.cos(a)
      const s = Math.sin(a)
      const length = Math.hypot(c / ru, s / rv)
      return [
        c * Math.max(ru - inset, SMALLEST),
        s * Math.max(rv - inset, SMALLEST),
        c / ru / length,
        s / rv / length,
      ]
    }),
})

/** A convex polygon (counter-clockwise) with rounded corners; r is one radius or one for each corner. */
export function roundedPolygon(corners: Point[], r: number | number[], steps = 5): Outline {
  const n = corners.length
  const arcs: number[][] = []
  corners.forEach((p, i) => {
    const before = corners[(i + n - 1) % n]
    const after = corners[(i + 1) % n]
    const radius = Array.isArray(r) ? r[i] : r
    const normals = [
      [before, p],
      [p, after],
    ].map(([a, b]) => {
      const [u, v] = unit([b[0] - a[0], b[1] - a[1], 0])
      return [v, -u]
    })
    const from = Math.atan2(normals[0][1], normals[0][0])
    let turn = Math.atan2(normals[1][1], normals[1][0]) - from
    while (turn < 0) turn += 2 * Math.PI
    while (turn > 2 * Math.PI) turn -= 2 * Math.PI
    const inward = unit([normals[0][0] + normals[1][0], normals[0][1] + normals[1][1], 0])
    const depth = radius / Math.cos(turn / 2)
    for (let k = 0; k <= steps; k++) {
      const a = from + (turn * k) / steps
      arcs.push([p[0] - inward[0] * depth, p[1] - inward[1] * depth, Math.cos(a), Math.sin(a), radius])
    }
  })
  return {
    at: inset =>
      arcs.map(([u, v, nu, nv, radius]) => [u + nu * (radius - inset), v + nv * (radius - inset), nu, nv]),
  }
}
/** Any closed curve from counter-clockwise points: hearts, stars, saw blades. */
export function curve(points: Point[]): Outline {
  const n = points.length
  const rim = points.map(([u, v], i) => {
    const a = points[(i + n - 1) % n]
    const b = points[(i + 1) % n]
    const [nu, nv] = unit([b[1] - a[1], a[0] - b[0], 0])
    return [u, v, nu, nv]
  })
  return { at: inset => rim.map(([u, v, nu, nv]) => [u - nu * inset, v - nv * inset, nu, nv]) }
}
/** The same outline, but insets shrink it towards its middle (by inset / r) instead of cutting its rim: for peaks. */
export function towardsMiddle(outline: Outline, r: number): Outline {
  const rim = outline.at(0)
  return {
    at: inset => rim.map(([u, v, nu, nv]) => [u * (1 - inset / r), v * (1 - inset / r), nu, nv]),
  }
}
