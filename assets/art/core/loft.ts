// Every solid is a loft: one outline carried along an axis, cut more or less deeply on the way. Each ring of it becomes
// one SVG path with an exact linear gradient.
import { MAT, type Material, mix, multiply, type Rgb, shade, toHex } from './colour'
import { uid } from './definitions'
import type { Outline, RimPoint } from './outlines'
import {
  coords,
  directionToWorld,
  dot,
  halfway,
  iso,
  onScreen,
  type Point,
  toViewer,
  toWorld,
  type Vector,
} from './space'
import { addPart, type Part, path, round } from './toy'

/** Directions of u, v and the height for solids that stand, or lie along x or y. */
export type Axis = 'x' | 'y' | 'z'
const AXES: Record<Axis, Vector[]> = {
  z: coords('1 0 0, 0 1 0, 0 0 1'),
  x: coords('0 1 0, 0 0 1, 1 0 0'),
  y: coords('0 0 1, 1 0 0, 0 1 0'),
}

/** One ring of a solid, from the foot up. */
export interface Ring {
  /** How deeply the outline is cut here. */
  i: number
  /** Its height. */
  h: number
  /** Openness: 1 in the open, less in a corner or under eaves. */
  ao?: number
  /** Its own paint. */
  col?: string
}
export interface LoftOptions {
  /** The axis along which it rises. */
  axis?: Axis
  /** Own directions of u, v and the height instead of an axis. */
  basis?: Vector[]
  mat?: Material
  /** False leaves the end open. */
  cap?: boolean
  /** Paint of the end, and whether it shines. */
  capCol?: string
  capGloss?: boolean
  noShadow?: boolean
}

interface Rim {
  rim: RimPoint[]
  world: Vector[]
  screen: Point[]
  inset: number
  height: number
  open: number
  paint: string
}
/** How the bands of one loft are drawn. */
interface Light {
  /** The direction on the screen across which colours change. */
  across: Point
  ascending: boolean
  mat: Material
  /** The brightest spot found so far. */
  glint: { strength: number; at?: Point }
}

export function loft(
  outline: Outline,
  position: Vector,
  profile: Ring[],
  paint: string,
  options: LoftOptions = {},
): Part {
  const { axis = 'z', basis = AXES[axis], mat = MAT.gloss, cap = true, noShadow } = options
  const [eu, ev, eh] = basis
  const along = (u: number, v: number, h: number): Vector => [
    eu[0] * u + ev[0] * v + eh[0] * h,
    eu[1] * u + ev[1] * v + eh[1] * h,
    eu[2] * u + ev[2] * v + eh[2] * h,
  ]
  const placed = (u: number, v: number, h: number): Vector => {
    const point = along(u, v, h)
    return toWorld([point[0] + position[0], point[1] + position[1], point[2] + position[2]])
  }
  const rims = profile.map(({ i: inset, h: height, ao: open = 1, col = paint }): Rim => {
    const rim = outline.at(inset)
    const world = rim.map(point => placed(point[0], point[1], height))
    return { rim, world, screen: onScreen(world), inset, height, open, paint: col }
  })
  const direction = directionToWorld(along(0, 0, 1))
  const ascending = dot(direction, toViewer) >= 0
  const light: Light = { across: perpendicularOnScreen(direction), ascending, mat, glint: { strength: 0 } }
  const svg: string[] = []

  const order = [...rims.keys()].slice(0, -1) // from the far end to the near one
  if (!ascending) order.reverse()
  for (const k of order) {
    const slope = Math.hypot(rims[k + 1].height - rims[k].height, rims[k + 1].inset - rims[k].inset)
    if (slope < 1e-6) continue
    const rise = (rims[k + 1].height - rims[k].height) / slope
    const fall = (rims[k + 1].inset - rims[k].inset) / slope
    const normals = rims[k].rim.map(point => directionToWorld(along(point[2] * rise, point[3] * rise, fall)))
    svg.push(...band(rims, k, normals, light))
  }
  if (cap) {
    const end = ascending ? rims[rims.length - 1] : rims[0]
    svg.push(lid(end, ascending ? direction : direction.map(v => -v), options))
  }
  if (light.glint.at) svg.push(glintOn(light.glint.at, rims[0].screen))
  const points = rims.flatMap(r => r.world)
  return addPart(points, svg, { noShadow })
}

/** Colours change across the axis, so gradients run at right angles to it, from left to right. */
function perpendicularOnScreen([dx, dy, dz]: Vector): Point {
  const [x, y] = iso(dx, dy, dz)
  const length = Math.hypot(x, y)
  if (length < 1) return [1, 0]
  return -y < 0 ? [y / length, -x / length] : [-y / length, x / length]
}

/** The visible faces between ring k and the next, as paths. */
function band(
  rings: Rim[],
  k: number,
  normals: Vector[],
  { across, ascending, mat, glint }: Light,
): string[] {
  const { screen, paint } = rings[k]
  const above = rings[k + 1].screen
  const open = (rings[k].open + rings[k + 1].open) / 2
  const visible = normals.map(n => dot(n, toViewer) > -0.02)
  const columns = screen.map(([x, y], i) => {
    // how far to the right each face stands
    const middle = [(x + above[i][0]) / 2, (y + above[i][1]) / 2]
    const light = mat.glint ? dot(normals[i], halfway) : 0
    if (light > glint.strength) {
      glint.strength = light
      glint.at = middle
    }
    return dot2(middle, across)
  })
  // Rings overlap the next nearer one, so that no seam shows between them.
  const low = ascending ? k : Math.max(k - 1, 0)
  const high = ascending ? Math.min(k + 2, rings.length - 1) : k + 1
  const pieces = visibleRuns(visible, columns).flatMap(run => steadyPieces(run, columns))
  return pieces
    .filter(piece => piece.length > 1)
    .flatMap(piece => {
      const shape = piece
        .map(i => rings[low].screen[i])
        .concat([...piece].reverse().map(i => rings[high].screen[i]))
      const tones = piece.map(i => ({ column: columns[i], colour: shade(paint, normals[i], mat, open) }))
      const [gradient, fill] = sidewaysFill(tones, screen[piece[0]], across)
      return [gradient, `<path d="${path(grown(shape))}" fill="${fill}"/>`]
    })
}
/** Pixels by which shapes reach over their edges, so that no seam shows between them. Lines around them cost far more. */
const OVERLAP = 0.125

/** A polygon with its edges moved outwards. */
function grown(points: Point[]): Point[] {
  const n = points.length
  let area = 0
  for (let i = 0, j = n - 1; i < n; j = i++) area += points[j][0] * points[i][1] - points[i][0] * points[j][1]
  const normals = points.map(([x, y], i) => {
    const after = points[(i + 1) % n]
    const length = Math.hypot(after[0] - x, after[1] - y) || 1
    return [(after[1] - y) / length, (x - after[0]) / length]
  })
  return points.map(([x, y], i) => {
    const before = normals[(i + n - 1) % n]
    const [u, v] = [normals[i][0] + before[0], normals[i][1] + before[1]]
    // Moves both edges at a corner by the same distance, but no sharp corner by more than twice that.
    const k = (Math.sign(area) * OVERLAP) / Math.max((u * u + v * v) / 2, 0.5)
    return [x + u * k, y + v * k]
  })
}
const dot2 = (a: Point, b: Point) => a[0] * b[0] + a[1] * b[1]

/** Neighbouring visible faces, as lists of indices around the rim. */
function visibleRuns(visible: boolean[], columns: number[]): number[][] {
  const n = visible.length
  let start = 0
  if (visible.every(v => v)) start = columns.indexOf(Math.min(...columns))
  else while (visible[start]) start = (start + 1) % n
  const around = Array.from({ length: n + 1 }, (_, i) => (start + i) % n)
  const runs: number[][] = []
  let run: number[] = []
  around.forEach((i, step) => {
    if (visible[i] || (!run.length && visible[around[step + 1]])) run.push(i)
    else if (run.length) {
      runs.push([...run, i])
      run = []
    }
  })
  return run.length > 1 ? [...runs, run] : runs
}
/** Splits a run where it turns back on the screen: one gradient can't hold two colours in one place. */
function steadyPieces(run: number[], columns: number[]): number[][] {
  const pieces: number[][] = []
  let piece = [run[0]]
  let direction = 0
  for (let j = 1; j < run.length; j++) {
    const step = columns[run[j]] - columns[run[j - 1]]
    const sign = Math.abs(step) < 0.05 ? 0 : Math.sign(step)
    if (sign && direction && sign !== direction) {
      pieces.push(piece)
      piece = [run[j - 1]]
    }
    if (sign) direction = sign
    piece.push(run[j])
  }
  return [...pieces, piece]
}
/** [gradient, fill] for tones that lie side by side; plain when they hardly differ. */
interface Tone {
  column: number
  colour: Rgb
}
function sidewaysFill(tones: Tone[], anchor: Point, across: Point): [string, string] {
  if (tones[0].column > tones[tones.length - 1].column) tones.reverse()
  const from = tones[0].column
  const width = tones[tones.length - 1].column - from
  const differ = (a: Rgb, b: Rgb) => a.reduce((sum, v, i) => sum + Math.abs(v - b[i]), 0)
  const plain = tones.every(t => differ(t.colour, tones[0].colour) < 5)
  if (plain || width < 0.3) return ['', toHex(tones[tones.length >> 1].colour)]
  const id = uid()
  const here = dot2(anchor, across)
  const [a, b] = [from, from + width].map(column =>
    anchor.map((v, i) => round(v + across[i] * (column - here))),
  )
  let last = -1
  const stops = needed(tones).map(({ column, colour }) => {
    last = Math.max(last, (column - from) / width)
    return `<stop offset="${last.toFixed(3)}" stop-color="${toHex(colour)}"/>`
  })
  return [linearGradient(id, a, b, stops.join('')), `url(#${id})`]
}
/** Leaves out tones that the gradient makes by itself, to within what no eye sees: files get three times smaller. */
function needed(tones: Tone[]): Tone[] {
  const kept = [tones[0]]
  let from = 0
  for (let to = 2; to < tones.length; to++) {
    const [a, b] = [tones[from], tones[to]]
    const strays = (t: Tone) => {
      const share = (t.column - a.column) / (b.column - a.column || 1)
      return t.colour.some((v, k) => Math.abs(v - a.colour[k] - (b.colour[k] - a.colour[k]) * share) > 4)
    }
    if (!tones.slice(from + 1, to).some(strays)) continue
    from = to - 1
    kept.push(tones[from])
  }
  return [...kept, tones[tones.length - 1]]
}
const linearGradient = (id: string, [x1, y1]: string[], [x2, y2]: string[], stops: string) =>
  `<linearGradient id="${id}" gradientUnits="userSpaceOnUse" x1="${x1}" y1="${y1}" x2="${x2}" y2="${y2}">` +
  `${stops}</linearGradient>`

/** The flat end that faces the viewer, a little lighter towards the sun. */
function lid({ screen, paint }: Rim, normal: Vector, options: LoftOptions) {
  const { mat, capCol = paint, capGloss = true } = options
  const colour = shade(capCol, normal, mat)
  const xs = screen.map(p => p[0])
  const ys = screen.map(p => p[1])
  const [left, right, top, bottom] = [Math.min(...xs), Math.max(...xs), Math.min(...ys), Math.max(...ys)]
  let fill = toHex(colour)
  let gradient = ''
  if (capGloss && right - left > 7) {
    const id = uid()
    const sunny = mix(colour, [255, 252, 232], 0.3)
    const far = mix(colour, multiply(colour, [0.72, 0.62, 0.8]), 0.45)
    const stops = [sunny, colour, far]
      .map((c, i) => `<stop offset="${i / 2}" stop-color="${toHex(c)}"/>`)
      .join('')
    gradient = linearGradient(id, [left, top].map(round), [right, bottom].map(round), stops)
    fill = `url(#${id})`
  }
  return `${gradient}<path d="${path(screen)}" fill="${fill}" stroke="${fill}" stroke-width=".7"/>`
}
function glintOn([x, y]: Point, foot: Point[]) {
  const xs = foot.map(p => p[0])
  const width = Math.max(...xs) - Math.min(...xs)
  return glow(x, y, width * 0.06, width * 0.03, 0.85)
}
/** A small warm-white gleam. */
export const glow = (x: number, y: number, rx: number, ry: number, opacity: number) =>
  `<ellipse cx="${round(x)}" cy="${round(y)}" rx="${round(rx)}" ry="${round(ry)}" fill="#fffdf0" opacity="${opacity}"` +
  ` transform="rotate(-28 ${round(x)} ${round(y)})"/>`
