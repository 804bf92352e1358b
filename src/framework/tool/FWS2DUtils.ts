import { type Point, type Rect, rectContains, segmentsMeet } from '@/engine'

export { distance, segmentsMeet as check2LineIntersect } from '@/engine'

const DEGREES = 180 / Math.PI

/**
 * The direction from one point to another in degrees: clockwise from straight up, above -180 and up to 180; or with
 * `use360` counter-clockwise from the right, 0 up to 360, as nodes turn.
 */
export function angle(from: Point, to: Point, use360 = false): number {
  const clockwise = Math.atan2(to.x - from.x, to.y - from.y) * DEGREES
  return use360 ? (450 - clockwise) % 360 : clockwise
}

/** The point that lies `distance` away at `angle` degrees, counter-clockwise from the right. */
export const position = (from: Point, angle: number, distance: number, xRate = 1, yRate = 1): Point => ({
  x: from.x + distance * Math.cos(angle / DEGREES) * xRate,
  y: from.y + distance * Math.sin(angle / DEGREES) * yRate,
})

/** The point where two segments cross or touch, as a list of one; parallel segments have none. */
export function get2LineIntersectPoint(a1: Point, a2: Point, b1: Point, b2: Point): Point[] {
  if (!segmentsMeet(a1, a2, b1, b2)) return []
  const [a, b] = [minus(a2, a1), minus(b2, b1)]
  const along = cross(b, minus(a1, b1)) / cross(a, b)
  return [{ x: a1.x + along * a.x, y: a1.y + along * a.y }]
}

/** Where a segment crosses the rectangle's edges; a corner can come twice. */
export const getLineAndRectIntersect = (a1: Point, a2: Point, rect: Rect): Point[] =>
  edges(rect).flatMap(([b1, b2]) => get2LineIntersectPoint(a1, a2, b1, b2))

/** Whether any of the segment lies in the rectangle. */
export const checkLineAndRectIntersect = (a1: Point, a2: Point, rect: Rect): boolean =>
  (rectContains(rect, a1) && rectContains(rect, a2)) ||
  edges(rect).some(([b1, b2]) => segmentsMeet(a1, a2, b1, b2))

/** Clockwise, the top edge first. */
function edges({ x, y, width, height }: Rect): [Point, Point][] {
  const [right, top] = [x + width, y + height]
  const corners = [
    { x, y: top },
    { x: right, y: top },
    { x: right, y },
    { x, y },
  ]
  return corners.map((corner, i) => [corner, corners[(i + 1) % 4]!])
}

const minus = (a: Point, b: Point): Point => ({ x: a.x - b.x, y: a.y - b.y })
const cross = (a: Point, b: Point) => a.x * b.y - a.y * b.x
