import type { Point, Rect } from './Point'

/** x' = a·x + c·y + tx, y' = b·x + d·y + ty */
export interface Matrix {
  a: number
  b: number
  c: number
  d: number
  tx: number
  ty: number
}

export const identity = (): Matrix => ({ a: 1, b: 0, c: 0, d: 1, tx: 0, ty: 0 })

/** The matrix that applies `inner` first, then `outer`. */
export const combine = (outer: Matrix, inner: Matrix): Matrix => ({
  a: outer.a * inner.a + outer.c * inner.b,
  b: outer.b * inner.a + outer.d * inner.b,
  c: outer.a * inner.c + outer.c * inner.d,
  d: outer.b * inner.c + outer.d * inner.d,
  tx: outer.a * inner.tx + outer.c * inner.ty + outer.tx,
  ty: outer.b * inner.tx + outer.d * inner.ty + outer.ty,
})

export const apply = (m: Matrix, p: Point): Point => ({
  x: m.a * p.x + m.c * p.y + m.tx,
  y: m.b * p.x + m.d * p.y + m.ty,
})

/** A matrix that flattens everything (scale 0) has no inverse: every point then maps to the origin. */
export function invert(m: Matrix): Matrix {
  const area = m.a * m.d - m.b * m.c
  if (area === 0) return { a: 0, b: 0, c: 0, d: 0, tx: 0, ty: 0 }
  return {
    a: m.d / area,
    b: -m.b / area,
    c: -m.c / area,
    d: m.a / area,
    tx: (m.c * m.ty - m.d * m.tx) / area,
    ty: (m.b * m.tx - m.a * m.ty) / area,
  }
}

/** The upright box around a transformed rectangle. */
export function boxAround(m: Matrix, r: Rect): Rect {
  const corners = [
    apply(m, r),
    apply(m, { x: r.x + r.width, y: r.y }),
    apply(m, { x: r.x, y: r.y + r.height }),
    apply(m, { x: r.x + r.width, y: r.y + r.height }),
  ]
  const xs = corners.map(p => p.x)
  const ys = corners.map(p => p.y)
  const x = Math.min(...xs)
  const y = Math.min(...ys)
  return { x, y, width: Math.max(...xs) - x, height: Math.max(...ys) - y }
}
