/*
 * Turns a reward into one line for a toast: items first, then coins, gold, energy and experience.
 * Nothing to name gives an empty text, for which `ShowRewardTips` shows no toast.
 */
import type { Reward } from '#/protocol'
import { LOCAL } from '@/core/local'
import { TABLE } from '@/core/table'

/** Names what the server has given: "Coins x100  Axe x2  ". */
export function rewardText(reward: Reward | null | undefined): string {
  if (!reward) return ''
  const { items = [], resource = {}, energy = 0, exp = 0 } = reward
  const amount = (id: string, count = 0) => (count > 0 ? [`${LOCAL.getText(id)}x${count}`] : [])
  return [
    ...items.flatMap(({ itemId, itemCount }) => {
      // An item without a row in the table is left out.
      const row = TABLE.getTableDataById('item', itemId)
      return row ? [`${LOCAL.getText(row.name)}x${itemCount}`] : []
    }),
    ...amount('100020', resource.coin),
    ...amount('100017', resource.gold),
    ...(energy > 0 ? [`${LOCAL.getText('101035')}${energy}`] : []),
    ...amount('100492', exp),
  ]
    .map(piece => `${piece}  `)
    .join('')
}
