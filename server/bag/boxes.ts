import { DRAWN } from '#/content/tables/goods/boxes'
import reward from '#/content/tables/goods/reward'
import type { Reward } from '#/protocol'
import { type Dice, freshDice } from '../core/Dice'
import { give, sumOfRewards } from '../player/rewards'
import type { ItemRow, ItemUse } from './using'

type Counted = NonNullable<Reward['items']>[number]

/** Opens `amount` boxes at once. */
export const openBoxes: ItemUse = ({ player, item, amount }) => ({
  box: give(player, contentsOf(item, amount)),
})

/** A gift box may name several rewards, and brings each of them. Equal things come as one. */
function contentsOf({ id, para1 }: ItemRow, amount: number): Reward {
  const parts = para1.split('|').map(rewardId => rewardOf(rewardId, id, amount))
  const { resource, items } = sumOfRewards(parts)
  return resource?.gold ? { resource, items } : { items }
}

function rewardOf(rewardId: string, boxId: number, amount: number): Reward {
  const row = reward.row(rewardId)
  const counts = row.num.split('|')
  const all = row.item
    .split('|')
    .map((itemId, i): Counted => ({ itemId: Number(itemId), itemCount: Number(counts[i]) }))
  const { gold } = row
  // With gold in it, a box brings all that it holds.
  if (gold > 0) return { resource: { gold: gold * amount }, items: all.map(one => times(one, amount)) }
  const [found, dice] = [new Map<number, Counted>(), freshDice()]
  for (let i = 0; i < amount; i++) {
    const one = draw(dice, all, boxId)
    found.set(one.itemId, times(one, 1 + (found.get(one.itemId)?.itemCount ?? 0) / one.itemCount))
  }
  return { items: [...found.values()] }
}

const times = ({ itemId, itemCount }: Counted, factor: number): Counted => ({
  itemId,
  itemCount: itemCount * factor,
})

/** One thing, by the chances that the box tells, if it tells any. */
function draw(dice: Dice, all: readonly Counted[], boxId: number): Counted {
  const outcomes = DRAWN[boxId]
  if (!outcomes) return dice.pick(all)!
  const [itemId, itemCount] = dice.pick(dice.weighted(outcomes, ({ chance }) => chance).items)!
  return { itemId, itemCount }
}
