/*
 * Builds a small gull in flight from rods and a ball, all inside one toy callback. One wing comes
 * first, then the body, the head with its eyes and beak, and last the other wing. The caller's
 * lift changes the wings alone.
 */
import { ball, MAT, type Part, type Placement, rod, spot, toy, type Vector } from '../core'
import { PAINT } from '../core/parts'

const SOFT = { mat: MAT.soft }
const eye = (part: Part, pos: Vector, n: Vector, r = 0.024) => {
  spot(part, pos, n, r, '#3b2350', { ry: r * 1.3 })
  spot(part, pos, n, r * 0.38, '#fff', { dx: -0.5, dy: -1 })
}

/** A gull in the air; `lift` is how high it holds the tips of its wings. */
export const flyingGull = (lift: number, placement?: Placement) =>
  toy(() => {
    const wing = (side: number) => {
      // The elbow takes half the lift and the tip all of it: 0.2 puts them at 0.15 and 0.22, while
      // 0 lets the tip hang below the elbow.
      const elbow: Vector = [0.02, side * 0.24, 0.05 + lift * 0.5]
      rod([0.02, side * 0.05, 0.02], elbow, 0.05, PAINT.white, { r2: 0.045, b: 0.6 })
      rod(elbow, [-0.12, side * 0.5, 0.02 + lift], 0.045, PAINT.steel, { r2: 0.014, b: 0.6 })
    }
    wing(-1)
    rod([-0.2, 0, 0], [0.1, 0, 0.01], 0.035, PAINT.white, { r2: 0.085, ...SOFT })
    const head = ball(0.17, 0, 0.05, 0.075, PAINT.white, SOFT)
    for (const s of [-1, 1]) eye(head, [0.22, s * 0.04, 0.07], [0.7, s * 0.6, 0.3], 0.014)
    rod([0.22, 0, 0.04], [0.31, 0, 0.02], 0.026, PAINT.orange, { r2: 0.01 })
    wing(1)
  }, placement)
