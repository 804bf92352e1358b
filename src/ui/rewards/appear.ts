import { delay, type Node, runAction, scaleTo, sequence } from '@/engine'

/** Seconds between two cells; long rows use a shorter step. */
const STEP = 0.06
const ALL = 0.6

/** Has cells pop up one after another. */
export function appear(cells: readonly Node[], start = 0): void {
  const step = Math.min(STEP, ALL / cells.length)
  for (const [place, cell] of cells.entries()) {
    const { scale } = cell
    cell.scale = 0
    runAction(cell, sequence(delay(start + place * step), scaleTo(0.14, 1.12 * scale), scaleTo(0.08, scale)))
  }
}
