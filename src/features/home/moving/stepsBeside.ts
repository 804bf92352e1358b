import type { BaseItem } from '../items/BaseItem'

/**
 * From an item's top cell to those of its four neighbours of the same size, whose edges touch it: what to add to its
 * position id.
 */
export function stepsBeside({ Width, Height }: Pick<BaseItem, 'Width' | 'Height'>): number[] {
  const step = (right: number, down: number) => 1000 * right + down
  return [step(-Height, Height), step(-Width, -Width), step(Height, -Height), step(Width, Width)]
}
