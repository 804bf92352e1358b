// Things that stand on the ground of a map. Their pictures end at the lowest corner of the cells they stand on, so the
// picture of a thing on n × n cells belongs with its lower edge n × 49 px below the middle of these cells. The shadow
// is a picture of its own, for a layer under all things: PATH_shadow, placed in the same way.
import type { Drawing, Placement } from '../core'
import type { Recipe } from './family'

export interface Stand {
  /** Cells along each side. */
  cells: number
  /** How far the thing reaches to either side and up from the middle of its cells, in pixels. */
  side: number
  up: number
}
const HALF_CELL = 49
const SHADOW = 150 // how far shadows fall beyond a thing

export function things(
  path: string,
  { cells, side, up }: Stand,
  draw: () => Drawing,
): Record<string, Recipe> {
  const body = (reach: number): Omit<Recipe, 'draw'> => ({
    left: -side - reach,
    top: -up,
    width: 2 * (side + reach),
    height: up + cells * HALF_CELL,
  })
  // The body and its shadow are asked for one after the other; the drawing is dropped with the second.
  let kept: Drawing | undefined
  const take = () => {
    const drawing = kept ?? draw()
    kept = kept ? undefined : drawing
    return drawing
  }
  return {
    [path]: { ...body(0), draw: () => take().body },
    // Shadows are soft: few texture pixels do.
    [`${path}_shadow`]: { ...body(SHADOW), scale: 0.5, draw: () => take().shadow },
  }
}
/** A toy on 2 × 2 cells. It leaves a rim of ground free, so that neighbours don't hide each other. */
export const large = { scale: 1.42, outline: 'thick' } satisfies Placement
