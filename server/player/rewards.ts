/*
 * Builds, merges and hands out rewards. `rewardOfRow` turns a table row into a `Reward` and
 * `sumOfRewards` folds several into one, both without touching a player. `give` then books a
 * reward through the purse, the energy, the experience and the stock, and passes the same object
 * back.
 */
import type rewardTable from '#/content/tables/goods/reward'
import type { Reward } from '#/protocol'
import { store } from '../bag/stock'
import type { Player } from '../core/Player'
import { gainEnergy } from './energy'
import { gainExperience } from './progress'
import { earn } from './purse'

/** Gives everything to the player, and returns it for the reply. */
export function give(player: Player, reward: Reward): Reward {
  const { resource, energy = 0, exp = 0, items = [], armys = [], build = [] } = reward
  if (resource) earn(player, resource)
  gainEnergy(player, energy)
  // Experience follows energy because a level-up refills energy. With 90 of 100 points and a gift
  // of 20, the player has 110 and the refill leaves that alone; in the other order he would be
  // filled to 100 and end at 120.
  gainExperience(player, exp)
  for (const { itemId, itemCount } of items) store(player, 'items', itemId, itemCount)
  for (const { itemId, itemCount } of armys) store(player, 'units', itemId, itemCount)
  for (const { itemId, itemCount } of build) store(player, 'buildings', itemId, itemCount)
  return reward
}

/** The fixed amounts and the things of a row of "reward". */
export function rewardOfRow(row: ReturnType<typeof rewardTable.row>): Reward {
  const { coin, gold, wood, oil, soil, honor, energy, exp } = row
  // Pairs the two lists by position: ids "7|9" with counts "2|5" give two of 7 and five of 9.
  // Empty `ids` need their own case, since splitting an empty text yields one element, which would
  // become id 0. Both lists must be equally long, or a count becomes NaN.
  const counted = (ids: string, counts: string) =>
    ids
      ? ids.split('|').map((id, i) => ({ itemId: Number(id), itemCount: Number(counts.split('|')[i]) }))
      : []
  return {
    resource: { coin, gold, wood, oil, soil, honor },
    energy,
    exp,
    items: counted(row.item, row.num),
    armys: counted(row.army_id, row.army_num),
    build: counted(row.building, row.building_num),
  }
}

/** Several rewards as one, which names each thing once and no resource of amount 0. */
export function sumOfRewards(rewards: readonly Reward[]): Reward {
  // Amounts of 3 and 4 under one key come out as a single 7, in the place where the key first
  // appeared.
  const totals = <Key>(pairs: [Key, number][]) => {
    const sums = new Map<Key, number>()
    for (const [key, amount] of pairs) if (amount) sums.set(key, (sums.get(key) ?? 0) + amount)
    return [...sums]
  }
  const things = (kind: 'items' | 'armys' | 'build') =>
    totals(rewards.flatMap(one => one[kind] ?? []).map(({ itemId, itemCount }) => [itemId, itemCount])).map(
      ([itemId, itemCount]) => ({ itemId, itemCount }),
    )
  const amount = (kind: 'energy' | 'exp') => rewards.reduce((sum, one) => sum + (one[kind] ?? 0), 0)
  return {
    resource: Object.fromEntries(totals(rewards.flatMap(({ resource = {} }) => Object.entries(resource)))),
    energy: amount('energy'),
    exp: amount('exp'),
    items: things('items'),
    armys: things('armys'),
    build: things('build'),
  }
}
