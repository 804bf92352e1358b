import item from '#/content/tables/goods/item'
import building from '#/content/tables/island/building'
import shop from '#/content/tables/shop/shop'
import vip_shop from '#/content/tables/shop/vip_shop'
import type { Reward } from '#/protocol'
import { GameDefine } from '@/core/const'
import { COIN_PACK_ID, GoodType, HOUSES, sizePack } from '@/core/tools/rules/goods'
import { raised } from '@/core/tools/rules/prices'
import { oresIn } from '../bag/packs'
import { dailySlice } from '../core/dailySlice'
import type { Answers } from '../core/Feature'
import type { Player } from '../core/Player'
import { Refusal } from '../core/refusals'
import { setting } from '../core/settings'
import { effectsOn } from '../player/buffs'
import { progressOf } from '../player/progress'
import { pay } from '../player/purse'
import { give } from '../player/rewards'
import { vipLevelOf } from '../vip/standing'

export const NOT_SOLD = 'shop_not_sold'
export const SOLD_OUT = '100462'
const EXPERIENCE_LEVEL = 30009

/** How often each row was bought today. */
const boughtToday = dailySlice(() => new Map<number, number>())

export const timesBought = (player: Player) =>
  [...boughtToday(player)].map(([shopId, buyTimes]) => ({ shopId, buyTimes }))

export const buyingAnswers = {
  GoldBuyItem({ player, params: { shopId, amount, isVip } }) {
    const good = isVip ? vip_shop.find(shopId) : shop.find(shopId)
    if (!good?.is_open) throw new Refusal(NOT_SOLD)
    if ('need_vip_level' in good && vipLevelOf(player) < good.need_vip_level) throw new Refusal(NOT_SOLD)
    // In the VIP shop a limit of 0 is none.
    if (!isVip || good.buy_limit > 0) countPurchase(player, good, amount)
    return { reward: give(player, sell(player, good, amount)) }
  },
} satisfies Answers

/** Takes the price and returns what it buys. */
function sell(
  player: Player,
  good: { type: number; item_id: number; price_shop: number },
  amount: number,
): Reward {
  const { level } = progressOf(player)
  const house = building.rows.find(row => row.group === HOUSES && row.level === level)
  const pack = sizePack(good.type, house, setting)
  if (pack?.amount === 0) throw new Refusal(NOT_SOLD)
  if (pack && good.type === GoodType.Experience) {
    if (level < setting(EXPERIENCE_LEVEL)) throw new Refusal(NOT_SOLD)
    pay(player, { coin: pack.coinPrice * amount })
    return { exp: pack.amount * amount }
  }
  pay(player, { gold: good.price_shop * amount })
  if (pack) return { resource: { coin: pack.amount * amount } }
  // Resources are credited at once: the player buys them where he lacks them, far from his bag.
  return oresIn(item.row(good.item_id), amount) ?? { items: [{ itemId: good.item_id, itemCount: amount }] }
}

/** Holds a good to its daily limit. */
export function countPurchase(
  player: Player,
  { id, buy_limit }: { id: number; buy_limit: number },
  amount: number,
) {
  if (buy_limit < 0) return
  const bought = boughtToday(player)
  const bonus = effectsOn(player, GameDefine.BuffType.ShopBuyGold)
  const limit = id === COIN_PACK_ID ? raised(buy_limit, bonus.flat, bonus.hundredths) : buy_limit
  const times = (bought.get(id) ?? 0) + amount
  if (times > limit) throw new Refusal(SOLD_OUT)
  bought.set(id, times)
  player.push('PUSH_SHOP_BUY_LIMIT', { shoplimit: timesBought(player) })
}
