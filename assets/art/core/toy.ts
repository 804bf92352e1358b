// One object: collects its parts, sorts them from back to front, adds outline, shadow and foam.
import { backToFront, type Extent, reachAcrossPlanes } from './order'
import { dot, inFrame, iso, onScreen, type Point, toLight, toViewer, toWorld, type Vector } from './space'

/** The numbers of -FAR to FAR as texts, in tenths: a drawing writes thousands of them, and each is slow to write. */
const FAR = 2000
const tenths: string[] = new Array(20 * FAR + 1)
/** A number with at most one decimal. */
export function round(v: number): string {
  if (!(v > -FAR && v < FAR)) return (Math.round(v * 10) / 10).toString()
  const n = Math.round(v * 10)
  return (tenths[n + 10 * FAR] ??= (n / 10).toString())
}
/** Screen points → a closed path. */
export function path(points: Point[]): string {
  let text = ''
  for (const p of points) text += `${text ? 'L' : 'M'}${round(p[0])} ${round(p[1])}`
  return `${text || 'M'}Z`
}

/** A solid or a sheet, as SVG pieces; paint on it is pushed to them later. */
export interface Part extends Extent {
  svg: string[]
  /** What the solid and its paint cover of the screen: [left, top, right, bottom]. */
  covered: number[]
}
interface Toy {
  parts: Part[]
  shadows: string[]
  foam: string[]
  castsShadow: boolean
}
let current: Toy // the object whose parts are being drawn

/** Where an object stands, and what is drawn with it. */
export interface Placement {
  x?: number
  y?: number
  z?: number
  /** Turn around z in radians. */
  rot?: number
  scale?: number
  /** Its ink line: none, thin as in the world, or thick as on icons and large buildings. */
  outline?: boolean | 'thick'
  shadow?: boolean
  shadowOp?: number
  /** False keeps the order in which the parts were drawn. */
  sort?: boolean
  /** Shows the foam around it. */
  afloat?: boolean
}
/** Draw all shadows of a scene before all bodies. */
export interface Drawing {
  shadow: string
  body: string
  /** The body without its outline. */
  raw: string
  /** Of the body on the screen: [left, top, right, bottom]. */
  bounds: number[]
}

/** Draws one object; build() calls solids (box, ball, …). */
export function toy(build: () => unknown, placement: Placement = {}): Drawing {
  const { x = 0, y = 0, z = 0, rot = 0, scale = 1, outline = true, shadow = true } = placement
  const { shadowOp = 0.34, sort = true, afloat = false } = placement
  const outer = current
  const own: Toy = { parts: [], shadows: [], foam: [], castsShadow: shadow }
  current = own
  try {
    inFrame({ x, y, z, cos: Math.cos(rot), sin: Math.sin(rot), scale }, build)
  } finally {
    current = outer
  }
  const raw = (sort ? backToFront(own.parts) : own.parts).map(part => part.svg.join('')).join('')
  const line = outline === 'thick' ? 'outline-thick' : 'outline'
  return {
    shadow: (afloat ? foamUnder(own.foam) : '') + (shadow ? shadowUnder(own.shadows, shadowOp) : ''),
    body: outline ? `<g filter="url(#${line})">${raw}</g>` : raw,
    raw,
    bounds: [0, 1, 2, 3].map(side =>
      Math[side < 2 ? 'min' : 'max'](...own.parts.map(part => part.covered[side])),
    ),
  }
}
const shadowUnder = (shapes: string[], opacity: number) =>
  `<g opacity="${opacity}" fill="#16235e" filter="url(#blur2)">${shapes.join('')}</g>`
const foamUnder = (shapes: string[]) =>
  `<g fill="#d8fbf6" stroke="#ffffff" stroke-width="4" stroke-linejoin="round" opacity=".8">${shapes.join('')}</g>`

/** Adds a part: its points in world space (for order and shadow) and its SVG pieces. */
export function addPart(points: Vector[], svg: string[], { noShadow = false } = {}): Part {
  const drawn = onScreen(points)
  const xs = drawn.map(p => p[0])
  const ys = drawn.map(p => p[1])
  const screen = [Math.min(...xs), Math.min(...ys), Math.max(...xs), Math.max(...ys)]
  const part: Part = {
    svg,
    screen,
    covered: [...screen],
    across: reachAcrossPlanes(points),
    nearness: points.reduce((sum, p) => sum + dot(p, toViewer), 0) / points.length,
  }
  current.parts.push(part)
  if (current.castsShadow && !noShadow)
    current.shadows.push(`<path d="${path(hull(points.map(shadowOf)))}"/>`)
  return part
}
/** Tells that a part also covers these points of the screen, and `more` pixels around them. */
export function cover({ covered }: Part, points: Point[], more = 0) {
  for (const [x, y] of points) {
    covered[0] = Math.min(covered[0], x - more)
    covered[1] = Math.min(covered[1], y - more)
    covered[2] = Math.max(covered[2], x + more)
    covered[3] = Math.max(covered[3], y + more)
  }
}
/** The line of foam where a floating thing meets the water; shown only for objects placed with afloat. */
export const foam = (points: Point[]) =>
  current.foam.push(`<path d="${path(onScreen(points.map(([x, y]) => toWorld([x, y, 0]))))}"/>`)

/** Drawings with their depth (x + y of their place) → one, from back to front. No shadow falls on a body. */
export function scene(things: (Pick<Drawing, 'shadow' | 'body'> & { depth: number })[]) {
  const sorted = [...things].sort((a, b) => a.depth - b.depth)
  return sorted.map(t => t.shadow).join('') + sorted.map(t => t.body).join('')
}

// ---------------------------------------------------------------- shadows
const SHADOW_LENGTH = 0.5 // true shadows would be twice as long and cover the neighbours
function shadowOf([x, y, z]: Vector): Point {
  const k = (Math.max(0, z) / toLight[2]) * SHADOW_LENGTH
  return iso(x - toLight[0] * k, y - toLight[1] * k)
}
/** The convex outline around screen points. */
function hull(points: Point[]): Point[] {
  const sorted = [...points].sort((a, b) => a[0] - b[0] || a[1] - b[1])
  const turn = (o: Point, a: Point, b: Point) => (a[0] - o[0]) * (b[1] - o[1]) - (a[1] - o[1]) * (b[0] - o[0])
  const half = (list: Point[]) => {
    const kept: Point[] = []
    for (const p of list) {
      while (kept.length > 1 && turn(kept.at(-2)!, kept.at(-1)!, p) <= 0) kept.pop()
      kept.push(p)
    }
    return kept.slice(0, -1)
  }
  return [...half(sorted), ...half(sorted.reverse())]
}
