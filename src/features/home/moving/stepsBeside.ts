import type { BaseItem } from '../items/BaseItem'

/** Position id offsets from an item's top cell to its four edge neighbours of the same size. */
export function stepsBeside({ Width, Height }: Pick<BaseItem, 'Width' | 'Height'>): number[] {
  const step = (right: number, down: number) => 1000 * right + down
  return [step(-Height, Height), step(-Width, -Width), step(Height, -Height), step(Width, Width)]
}
