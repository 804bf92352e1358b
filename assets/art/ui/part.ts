// How parts of the interface become pictures. A part is drawn from its upper left corner; its ink line and shadow reach
// beyond it, and the picture holds them too.
import type { Recipe, Slice } from '../families/family'

/** How far ink and shadow reach beyond a part: left, top, right, bottom. */
export type Reach = [number, number, number, number]
const MIDDLE = 8 // pixels that stretch

/** Of one size. */
export const fixed = (w: number, h: number, reach: Reach, draw: () => string): Recipe => {
  const [left, top, right, bottom] = reach
  return { left: -left, top: -top, width: w + left + right, height: h + top + bottom, reach, draw }
}
/** Stretches in width: `side` pixels on the left and on the right keep their shape. */
export const wide = (h: number, side: number, reach: Reach, draw: (w: number) => string): Recipe => {
  const w = 2 * side + MIDDLE
  const [left, top, right, bottom] = reach
  const above = top + Math.round(h / 2)
  const slice: Slice = [left + side, above, right + side, h + top + bottom - above - 2]
  return { ...fixed(w, h, reach, () => draw(w)), slice }
}
/** Stretches in both directions: corners of `corner` pixels keep their shape. */
export const sheet = (corner: number, reach: Reach, draw: (w: number, h: number) => string): Recipe => {
  const size = 2 * corner + MIDDLE
  const slice = reach.map(out => out + corner) as Slice
  return { ...fixed(size, size, reach, () => draw(size, size)), slice }
}
/** The reach of an ink line alone. */
export const ink = (width: number): Reach => [width, width, width, width]
