import type { Slice } from '../../assets/pictures'
import type { SpriteFrame } from '../../assets/SpriteFrame'
import type { Point, Rect } from '../../geometry/Point'

/** Points with their texture coordinates, and the triangles between them. */
export interface Shape {
  positions: number[]
  uvs: number[]
  indices: readonly number[]
}

type Uv = readonly number[]
type Span = readonly [from: number, to: number]

/** More tiles than this are no pattern but a plain colour. */
const MOST_TILES = 4096

/** The frame's borders keep their size, the middle stretches. */
export function slicedShape(frame: SpriteFrame, box: Rect): Shape {
  const { width, height } = frame.rect
  const [left, top, right, bottom] = frame.slice ?? [0, 0, 0, 0]
  // Borders that don't fit shrink together.
  const fitX = Math.min(1, box.width / (left + right || 1))
  const fitY = Math.min(1, box.height / (top + bottom || 1))
  const across = [0, left * fitX, box.width - right * fitX, box.width]
  const up = [0, bottom * fitY, box.height - top * fitY, box.height]
  const shape: Shape = { positions: [], uvs: [], indices: SLICED }
  const uv = frame.uv
  const fractionsAcross = [0, left / width, 1 - right / width, 1]
  const fractionsUp = [0, bottom / height, 1 - top / height, 1]
  for (let row = 0; row < 4; row++)
    for (let column = 0; column < 4; column++) {
      shape.positions.push(box.x + across[column]!, box.y + up[row]!)
      pushUv(shape.uvs, uv, fractionsAcross[column]!, fractionsUp[row]!)
    }
  return shape
}

const SLICED: readonly number[] = [0, 1, 2].flatMap(row =>
  [0, 1, 2].flatMap(column => {
    const at = row * 4 + column
    return [at, at + 1, at + 5, at, at + 5, at + 4]
  }),
)

/** Repeats the frame from the lower left corner on. */
export function tiledShape(frame: SpriteFrame, box: Rect): Shape {
  let { width, height } = frame.rect
  if ((box.width / width) * (box.height / height) > MOST_TILES) {
    width = box.width
    height = box.height
  }
  const shape: Shape = { positions: [], uvs: [], indices: [] }
  const uv = frame.uv
  for (let y = 0; y < box.height - 1e-3; y += height)
    for (let x = 0; x < box.width - 1e-3; x += width) {
      const w = Math.min(width, box.width - x)
      const h = Math.min(height, box.height - y)
      shape.positions.push(box.x + x, box.y + y, box.x + x + w, box.y + y)
      shape.positions.push(box.x + x + w, box.y + y + h, box.x + x, box.y + y + h)
      pushUv(shape.uvs, uv, 0, 0)
      pushUv(shape.uvs, uv, w / width, 0)
      pushUv(shape.uvs, uv, w / width, h / height)
      pushUv(shape.uvs, uv, 0, h / height)
    }
  shape.indices = quadIndices(shape.positions.length / 8)
  return shape
}

/** The strip of a bar, from `start` on, both as fractions; a negative range fills backwards. */
export function strip(start: number, range: number): Span {
  const ends = [clamp(start), clamp(start + range)]
  return [Math.min(...ends), Math.max(...ends)]
}

/** The texture coordinates of a part of the frame, corner by corner as in `SpriteFrame.uv`. */
export function cropped({ uv }: SpriteFrame, across: Span, up: Span): Float32Array {
  const corners: number[] = []
  for (const y of up) for (const x of across) pushUv(corners, uv, x, y)
  return new Float32Array(corners)
}

const sharedUvs = new WeakMap<SpriteFrame, Float32Array>()

/** One list for all pictures of a frame: thousands of lists would not stay in the processor's cache. */
export function sharedUv(frame: SpriteFrame): Float32Array {
  const shared = sharedUvs.get(frame)
  const uv = new Float32Array(frame.uv)
  if (shared?.every((value, place) => value === uv[place])) return shared
  sharedUvs.set(frame, uv)
  return uv
}

/**
 * A sector around `center` (a fraction of the box), cut at the box's edges. Always seven points, so that a running
 * countdown never changes the number of triangles.
 */
export function radialShape(
  frame: SpriteFrame,
  box: Rect,
  center: Point,
  start: number,
  range: number,
): Shape {
  const cx = inside(center.x) * box.width
  const cy = inside(center.y) * box.height
  const from = Math.min(start, start + range)
  const to = from + Math.min(1, Math.abs(range))
  const rim = [onEdge(box, cx, cy, from), ...cornersBetween(box, cx, cy, from, to), onEdge(box, cx, cy, to)]
  while (rim.length < 6) rim.push(rim.at(-1)!)
  const shape: Shape = { positions: [], uvs: [], indices: FAN }
  const uv = frame.uv
  for (const [x, y] of [[cx, cy], ...rim] as [number, number][]) {
    shape.positions.push(box.x + x, box.y + y)
    pushUv(shape.uvs, uv, x / box.width, y / box.height)
  }
  return shape
}

const FAN: readonly number[] = [1, 2, 3, 4, 5].flatMap(at => [0, at, at + 1])

/** Where the ray at `turn` (1 is the whole circle) leaves the box. */
function onEdge(box: Rect, cx: number, cy: number, turn: number): [number, number] {
  const dx = Math.cos(turn * 2 * Math.PI)
  const dy = Math.sin(turn * 2 * Math.PI)
  const reachX = Math.abs(dx) < 1e-9 ? Number.POSITIVE_INFINITY : (dx > 0 ? box.width - cx : -cx) / dx
  const reachY = Math.abs(dy) < 1e-9 ? Number.POSITIVE_INFINITY : (dy > 0 ? box.height - cy : -cy) / dy
  const reach = Math.min(reachX, reachY)
  return [cx + dx * reach, cy + dy * reach]
}

function cornersBetween(box: Rect, cx: number, cy: number, from: number, to: number): [number, number][] {
  const corners: [number, number][] = [
    [box.width, box.height],
    [0, box.height],
    [0, 0],
    [box.width, 0],
  ]
  return corners
    .map(([x, y]) => {
      const turn = Math.atan2(y - cy, x - cx) / (2 * Math.PI)
      return { at: turn + Math.ceil(from - turn), corner: [x, y] as [number, number] }
    })
    .filter(({ at }) => at > from && at < to)
    .sort((a, b) => a.at - b.at)
    .map(({ corner }) => corner)
}

const RIM = 64
const RIM_FAN: readonly number[] = Array.from({ length: RIM - 2 }, (_, at) => [0, at + 1, at + 2]).flat()

/** Touches all four sides of the box. */
export function ellipseShape(box: Rect): Shape {
  const shape: Shape = { positions: [], uvs: [], indices: RIM_FAN }
  for (let at = 0; at < RIM; at++) {
    const turn = (at / RIM) * 2 * Math.PI
    const right = (1 + Math.cos(turn)) / 2
    const up = (1 + Math.sin(turn)) / 2
    shape.positions.push(box.x + right * box.width, box.y + up * box.height)
    shape.uvs.push(right, 1 - up)
  }
  return shape
}

const quadLists: (readonly number[])[] = []

/** Two triangles for each four points; one list for each number, so that equal numbers keep their place. */
export function quadIndices(count: number): readonly number[] {
  quadLists[count] ??= Array.from({ length: count }, (_, quad) =>
    [0, 1, 2, 0, 2, 3].map(corner => quad * 4 + corner),
  ).flat()
  return quadLists[count]
}

/** The texture coordinate at a fraction of the picture, from its lower left corner. */
function pushUv(uvs: number[], corners: Uv, right: number, up: number): void {
  const [x, y, rightX, rightY, topX, topY] = corners as [number, number, number, number, number, number]
  uvs.push(x + (rightX - x) * right + (topX - x) * up, y + (rightY - y) * right + (topY - y) * up)
}

/** On the very edge some of the corners would have no direction. */
const inside = (share: number) => Math.min(0.9999, Math.max(0.0001, share))

const clamp = (value: number) => Math.min(1, Math.max(0, value))

/** Where the picture lies that goes so far beyond a box. */
export const around = (box: Rect, [left, top, right, bottom]: Slice): Rect => ({
  x: box.x - left,
  y: box.y - bottom,
  width: box.width + left + right,
  height: box.height + top + bottom,
})

/** Where the picture lies in a box that counts its transparent edges. */
export function withoutEdges(frame: SpriteFrame, box: Rect): Rect {
  const { rect, offset, originalSize } = frame
  const scaleX = box.width / originalSize.width
  const scaleY = box.height / originalSize.height
  return {
    x: box.x + ((originalSize.width - rect.width) / 2 + offset.x) * scaleX,
    y: box.y + ((originalSize.height - rect.height) / 2 + offset.y) * scaleY,
    width: rect.width * scaleX,
    height: rect.height * scaleY,
  }
}
