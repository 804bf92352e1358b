/*
 * Sells the goods of the ordinary and the VIP shop. A purchase passes the checks on the offer, the
 * VIP level and the item's use, then the daily limit, and only then does `sell` take the price and
 * build the reward for `give`. Goods cost gold, except experience packs, which cost coins and
 * depend on the player's level.
 */
import item from '#/content/tables/goods/item'
import building from '#/content/tables/island/building'
import player_level from '#/content/tables/player/player_level'
import shop from '#/content/tables/shop/shop'
import vip_shop from '#/content/tables/shop/vip_shop'
import type { Reward } from '#/protocol'
import { BuildingGroup } from '@/core/const/buildings'
import { SETTING } from '@/core/const/settings'
import { GoodType, sizePack } from '@/core/tools/rules/goods'
import { oresIn } from '../bag/packs'
import type { Answers } from '../core/Feature'
import type { Player } from '../core/Player'
import { Refusal } from '../core/refusals'
import { setting } from '../core/settings'
import { mustHaveSeen } from '../core/sight'
import { whyUseless } from '../looks/getting'
import { pricesOf, progressOf } from '../player/progress'
import { pay } from '../player/purse'
import { give } from '../player/rewards'
import { vipLevelOf } from '../vip/standing'
import { countPurchase } from './limits'

export const NOT_SOLD = 'shop_not_sold'

export const buyingAnswers = {
  GoldBuyItem({ player, params: { shopId, amount, isVip } }) {
    const good = isVip ? vip_shop.find(shopId) : shop.find(shopId)
    if (!good?.is_open) throw new Refusal(NOT_SOLD)
    if ('need_vip_level' in good && vipLevelOf(player) < good.need_vip_level) throw new Refusal(NOT_SOLD)
    const row = item.find(good.item_id)
    const useless = row && whyUseless(player, row)
    if (useless) throw new Refusal(useless)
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
  // Pack sizes follow the house row whose level equals the player's level, not the house he has
  // built.
  const house = building.rows.find(row => row.group === BuildingGroup.HOUSE && row.level === level)
  const pack = sizePack(good.type, house, setting)
  if (pack?.amount === 0) throw new Refusal(NOT_SOLD)
  if (pack && good.type === GoodType.Experience) {
    if (level < setting(SETTING.experiencePackLevel)) throw new Refusal(NOT_SOLD)
    // At the highest level there is no next row, so more experience would have nothing to fill.
    if (!player_level.find(level + 1)) throw new Refusal('100251')
    mustHaveSeen(pricesOf(player).since)
    // Price and content both grow with the amount: 3 packs of 200 experience at 50 coins cost 150
    // coins and bring 600.
    pay(player, { coin: pack.coinPrice * amount })
    return { exp: pack.amount * amount }
  }
  // Experience packs have returned by now, so they aren't charged in gold as well. Coin packs and
  // plain goods share this price.
  pay(player, { gold: good.price_shop * amount })
  if (pack) return { resource: { coin: pack.amount * amount } }
  // Resources are credited at once: the player buys them where he lacks them, far from his bag.
  return oresIn(item.row(good.item_id), amount) ?? { items: [{ itemId: good.item_id, itemCount: amount }] }
}
