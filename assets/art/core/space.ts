// The camera, the sun, and the place and turn of whatever is being drawn.
// In the plan x runs to the lower right of the screen, y to the lower left, z up; 1 is one tile.

/** [x, y] on the screen in pixels, or [u, v] on a surface in tiles. */
export type Point = number[]
/** [x, y, z]: a place in tiles, or a direction. */
export type Vector = number[]

/** Rows of numbers, written close together: coords('0 1, .5 2') is [[0, 1], [.5, 2]]. */
export const coords = <Row extends number[] = number[]>(rows: string): Row[] =>
  rows.split(',').map(row => row.trim().split(' ').map(Number) as Row)
/** Rows of mixed values that keep the type of each column. */
export const table = <Row extends [unknown, ...unknown[]]>(rows: Row[]): Row[] => rows

export const dot = (a: Vector, b: Vector) => a[0] * b[0] + a[1] * b[1] + a[2] * b[2]
export const cross = (a: Vector, b: Vector): Vector => [
  a[1] * b[2] - a[2] * b[1],
  a[2] * b[0] - a[0] * b[2],
  a[0] * b[1] - a[1] * b[0],
]
export const unit = (vector: Vector): Vector => {
  const length = Math.hypot(...vector) || 1
  return vector.map(v => v / length)
}

// ---------------------------------------------------------------- camera and light
export interface Camera {
  /** How high it looks down. */
  degrees: number
  /** Half a tile's width in pixels. */
  halfTile: number
  /** Where the sun stands. */
  light: Vector
}
const GAME: Camera = {
  degrees: (Math.asin(49 / 68) * 180) / Math.PI,
  halfTile: 68,
  light: [-0.52, 0.34, 0.82],
}
const DIAGONAL = Math.SQRT1_2

// What follows from the camera. These change with it, so read them while drawing and keep none.
/** Half a tile and one tile of height, in pixels. */
export let halfWidth: number, halfHeight: number, heightScale: number
/** How high the camera looks down, in radians. */
export let elevation: number
/** Directions; a face that looks halfway between viewer and sun shines. */
export let toViewer: Vector, toLight: Vector, halfway: Vector

let camera: Camera
function look(through: Camera) {
  camera = through
  elevation = (camera.degrees * Math.PI) / 180
  halfWidth = camera.halfTile
  halfHeight = camera.halfTile * Math.sin(elevation)
  heightScale = camera.halfTile * Math.SQRT2 * Math.cos(elevation)
  toViewer = [Math.cos(elevation) * DIAGONAL, Math.cos(elevation) * DIAGONAL, Math.sin(elevation)]
  toLight = unit(camera.light)
  halfway = unit(toLight.map((v, i) => v + toViewer[i]))
}
look(GAME)

/** Draws with another camera (icons, portraits, small maps), then restores the one before. */
export function withCamera<T>(changes: Partial<Camera>, draw: () => T): T {
  const before = camera
  look({ ...GAME, ...changes })
  try {
    return draw()
  } finally {
    look(before)
  }
}
/** A place in the plan → pixels on the screen. */
export const iso = (x: number, y: number, z = 0): Point => [
  (x - y) * halfWidth,
  (x + y) * halfHeight - z * heightScale,
]

// ---------------------------------------------------------------- frames: parts are drawn around their own zero point
export interface Frame {
  x: number
  y: number
  z: number
  /** Of its turn around z. */
  cos: number
  sin: number
  scale: number
}
let frame: Frame = { x: 0, y: 0, z: 0, cos: 1, sin: 0, scale: 1 }
export const currentFrame = () => frame
export const scaleHere = () => frame.scale

export function inFrame<T>(next: Frame, draw: () => T): T {
  const outer = frame
  frame = next
  try {
    return draw()
  } finally {
    frame = outer
  }
}
/** Draws with the zero point moved, then turned by an angle around z, then scaled. */
export function at(x: number, y: number, z: number, turn: number, scale: number, draw: () => unknown) {
  const [px, py, pz] = toWorld([x, y, z])
  const cos = Math.cos(turn)
  const sin = Math.sin(turn)
  const next: Frame = {
    x: px,
    y: py,
    z: pz,
    cos: frame.cos * cos - frame.sin * sin,
    sin: frame.sin * cos + frame.cos * sin,
    scale: frame.scale * scale,
  }
  inFrame(next, draw)
}
export const toWorld = ([x, y, z]: Vector): Vector => [
  frame.x + (x * frame.cos - y * frame.sin) * frame.scale,
  frame.y + (x * frame.sin + y * frame.cos) * frame.scale,
  frame.z + z * frame.scale,
]
export const directionToWorld = ([x, y, z]: Vector): Vector => [
  x * frame.cos - y * frame.sin,
  x * frame.sin + y * frame.cos,
  z,
]
/** A local point → pixels on the screen. */
export const point = (x: number, y: number, z: number): Point => {
  const [wx, wy, wz] = toWorld([x, y, z])
  return iso(wx, wy, wz)
}
/** World points → pixels on the screen. */
export const onScreen = (world: Vector[]): Point[] => world.map(([x, y, z]) => iso(x, y, z))

/** True when the local +x axis points away from the viewer: such objects must be drawn nose first. */
export const facesAway = () => dot(directionToWorld([1, 0, 0]), toViewer) < 0
/** The direction to the right of the screen, seen from the current frame: for flags and keys that face the viewer. */
export const screenRight = (): Vector => [
  DIAGONAL * (frame.cos - frame.sin),
  -DIAGONAL * (frame.sin + frame.cos),
  0,
]
