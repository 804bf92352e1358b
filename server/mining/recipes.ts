import { ITEM, SIZES } from '#/content/tables/goods/ids'
import type { MineRecipe } from '#/protocol/mining'

/** What is made, and how many of each of the four ores it takes. A run brings about eleven ores. */
const SPECS: [itemId: number, itemCount: number, ores: number[]][] = [
  [ITEM.enhancementBox, 1, [1, 1, 1, 1]],
  [SIZES.trainingSpeedup, 3, [2, 1]],
  [SIZES.healingSpeedup, 3, [0, 2, 1]],
  [SIZES.energy, 2, [2, 0, 0, 1]],
  [ITEM.marchSpeedup, 5, [0, 0, 2, 2]],
  [ITEM.recruit, 1, [2, 2, 2]],
  [ITEM.treasureBox, 1, [3, 3, 3, 3]],
]

export const RECIPES: MineRecipe[] = SPECS.map(([itemId, itemCount, ores], i) => ({
  id: i + 1,
  needItems: ores
    .map((count, kind) => ({ itemId: ITEM.ore + kind, itemCount: count }))
    .filter(ore => ore.itemCount > 0),
  rewardItem: { itemId, itemCount },
}))
