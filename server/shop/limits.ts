/*
 * Counts what a player buys of each shop row in a day and refuses an order that would pass the
 * limit.
 */
import { GameDefine } from '@/core/const'
import { COIN_PACK_ID } from '@/core/tools/rules/goods'
import { raised } from '@/core/tools/rules/prices'
import { dailySlice } from '../core/dailySlice'
import type { Player } from '../core/Player'
import { Refusal } from '../core/refusals'
import { effectsOn } from '../player/buffs'

export const SOLD_OUT = '100462'

/** How often each row was bought today. */
const boughtToday = dailySlice(() => new Map<number, number>())

export const timesBought = (player: Player) =>
  [...boughtToday(player)].map(([shopId, buyTimes]) => ({ shopId, buyTimes }))

/** Holds a good to its daily limit. */
export function countPurchase(
  player: Player,
  { id, buy_limit }: { id: number; buy_limit: number },
  amount: number,
) {
  // A negative limit means none, and such purchases aren't counted.
  if (buy_limit < 0) return
  const bought = boughtToday(player)
  const bonus = effectsOn(player, GameDefine.BuffType.ShopBuyGold)
  const limit = id === COIN_PACK_ID ? raised(buy_limit, bonus.flat, bonus.hundredths) : buy_limit
  const times = (bought.get(id) ?? 0) + amount
  // An order is refused whole, not cut down: with 3 bought and a limit of 4, ordering 2 fails and
  // the count stays 3.
  if (times > limit) throw new Refusal(SOLD_OUT)
  bought.set(id, times)
  player.push('PUSH_SHOP_BUY_LIMIT', { shoplimit: timesBought(player) })
}
