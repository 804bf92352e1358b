/** Points and sizes are plain records: game data can be used as they are. y grows up. */
export interface Point {
  x: number
  y: number
}

export interface Size {
  width: number
  height: number
}

export interface Rect extends Point, Size {}

export const point = (x = 0, y = 0): Point => ({ x, y })
export const size = (width = 0, height = 0): Size => ({ width, height })
export const rect = (x = 0, y = 0, width = 0, height = 0): Rect => ({ x, y, width, height })

export const distance = (a: Point, b: Point) => Math.hypot(a.x - b.x, a.y - b.y)

/** Edges belong to the rectangle. */
export const rectContains = (box: Rect, p: Point) =>
  p.x >= box.x && p.x <= box.x + box.width && p.y >= box.y && p.y <= box.y + box.height

export const rectsMeet = (a: Rect, b: Rect) =>
  a.x <= b.x + b.width && b.x <= a.x + a.width && a.y <= b.y + b.height && b.y <= a.y + a.height

export function unionOf(a: Rect, b: Rect): Rect {
  const x = Math.min(a.x, b.x)
  const y = Math.min(a.y, b.y)
  const right = Math.max(a.x + a.width, b.x + b.width)
  const top = Math.max(a.y + a.height, b.y + b.height)
  return { x, y, width: right - x, height: top - y }
}

/** Whether two segments share a point; touching ends count, parallel segments never do. */
export function segmentsMeet(a1: Point, a2: Point, b1: Point, b2: Point): boolean {
  const across = (b2.y - b1.y) * (a2.x - a1.x) - (b2.x - b1.x) * (a2.y - a1.y)
  if (across === 0) return false
  const alongA = ((b2.x - b1.x) * (a1.y - b1.y) - (b2.y - b1.y) * (a1.x - b1.x)) / across
  const alongB = ((a2.x - a1.x) * (a1.y - b1.y) - (a2.y - a1.y) * (a1.x - b1.x)) / across
  return alongA >= 0 && alongA <= 1 && alongB >= 0 && alongB <= 1
}
