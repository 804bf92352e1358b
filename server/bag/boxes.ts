import item from '#/content/tables/goods/item'
import { KIND } from '#/content/tables/goods/newItem'
import reward from '#/content/tables/goods/reward'
import probability from '#/content/tables/shop/probability'
import type { Reward } from '#/protocol'
import { GameDefine } from '@/core/const'
import { host } from '@/engine'
import { type Call, Refusal } from '../core/Feature'
import { give } from '../player/rewards'
import { stockOf, store } from './stock'

type Counted = NonNullable<Reward['items']>[number]

const BOXES: readonly number[] = [KIND.box, KIND.treasureBox, KIND.lotteryBox]
const NOT_ENOUGH = '102410'
const NOT_OPEN = '100080'

/** Opens boxes out of the player's bag. */
export function useItem({ player, params }: Call<'ITEM_USE'>) {
  const box = item.find(params.itemid)
  const { amount } = params
  if (!box || stockOf(player, 'items', box.id) < amount) throw new Refusal(NOT_ENOUGH)
  if (!BOXES.includes(box.type)) throw new Refusal(NOT_OPEN)
  store(player, 'items', box.id, -amount)
  return { box: give(player, contentsOf(box, amount)) }
}

function contentsOf({ id, para1 }: ReturnType<typeof item.row>, amount: number): Reward {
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
