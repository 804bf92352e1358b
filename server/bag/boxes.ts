import reward from '#/content/tables/goods/reward'
import probability from '#/content/tables/shop/probability'
import type { Reward } from '#/protocol'
import { GameDefine } from '@/core/const'
import { host } from '@/engine'
import { give } from '../player/rewards'
import type { ItemRow, ItemUse } from './using'

type Counted = NonNullable<Reward['items']>[number]

/** Opens `amount` boxes at once. */
export const openBoxes: ItemUse = ({ player, item, amount }) => ({
  box: give(player, contentsOf(item, amount)),
})

function contentsOf({ id, para1 }: ItemRow, amount: number): Reward {
  const row = reward.row(para1)
  const counts = row.num.split('|')
  const all = row.item
    .split('|')
    .map((itemId, i): Counted => ({ itemId: Number(itemId), itemCount: Number(counts[i]) }))
  const { gold } = row
  // With gold in it, a box brings all that it holds.
  if (gold > 0) return { resource: { gold: gold * amount }, items: all.map(one => times(one, amount)) }
  const found = new Map<number, Counted>()
  for (let i = 0; i < amount; i++) {
    const one = draw(all, id)
    found.set(one.itemId, times(one, 1 + (found.get(one.itemId)?.itemCount ?? 0) / one.itemCount))
  }
  return { items: [...found.values()] }
}

const times = ({ itemId, itemCount }: Counted, factor: number): Counted => ({
  itemId,
  itemCount: itemCount * factor,
})

/** One thing. Where chances are published, each counts for an equal share of the list, in its order. */
function draw(all: readonly Counted[], boxId: number): Counted {
  const published = probability.rows.find(
    ({ type, para }) => type === GameDefine.ProbabilityType.Item && para === boxId,
  )
  const chances = published?.probability.split('|').map(Number) ?? [1]
  const share = all.length / chances.length
  let left = host().random() * chances.reduce((sum, chance) => sum + chance, 0)
  const group = chances.findIndex(chance => (left -= chance) < 0)
  return all[Math.floor((Math.max(0, group) + host().random()) * share)]!
}
