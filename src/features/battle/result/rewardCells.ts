import type { Reward } from '#/protocol/rewards'
import { GameDefine } from '@/core/const'
import { TABLE } from '@/core/table'
import { GameTools } from '@/core/tools'

const { Coin, Wood, Oil, Exp, Gold } = GameDefine.ResourceType

export interface RewardCell {
  /** Missing for an item that the tables don't know. */
  icon?: string
  quality?: number
  amount: number
}

/** Gold stands beside the other resources. */
export type BattleReward = Reward & { gold?: number }

/** The cells of a battle's reward: items first, then resources, experience and gold. */
export function rewardCells({ items = [], resource = {}, exp, gold }: BattleReward): RewardCell[] {
  const amounts = [
    [Coin, resource.coin],
    [Wood, resource.wood],
    [Oil, resource.oil],
    [Exp, exp],
    [Gold, gold],
  ] as const
  return [
    ...items.map(({ itemId, itemCount: amount }) => {
      const row = TABLE.getTableDataById('item', itemId)
      const isShard = row?.type === GameDefine.ItemType.HeroPatch
      const icon = isShard ? `image/hero/hero_chip_${row.quality}` : row?.icon
      return { icon, quality: row?.quality, amount }
    }),
    ...amounts.flatMap(([kind, amount]) => (amount ? { icon: GameTools.getResourceIcon(kind), amount } : [])),
  ]
}
