// The limited shop: a shelf of cheap goods that changes at midnight, or sooner when the player asks for it.

import shop_limit from '#/content/tables/shop/shop_limit'
import type { LoginReply } from '#/protocol'
import type { LimitedShelf } from '#/protocol/shop'
import { SETTING } from '@/core/const/settings'
import { ladderPrice } from '@/core/tools/rules/goods'
import { dailySlice } from '../core/dailySlice'
import type { Answers } from '../core/Feature'
import type { Player } from '../core/Player'
import { CHANGED, must, Refusal } from '../core/refusals'
import { setting, settingText } from '../core/settings'
import { midnightOf, nextDay, today } from '../core/time'
import { pay } from '../player/purse'
import { give } from '../player/rewards'
import { NOT_SOLD } from './buying'
import { SOLD_OUT } from './limits'

const SHELF = 9
/** From one good to the next in the table. It shares no factor with the table's length, so no good comes twice. */
const STRIDE = 7

const FREE_REFRESHES = setting(SETTING.limitedShopFreeRefreshes)
const ALL_REFRESHES = setting(SETTING.limitedShopRefreshes)
const REFRESH_PRICES = settingText(SETTING.limitedShopRefreshPrices)

/**
 * `paid` holds the ids bought from the present shelf only; a refresh empties it.
 */
const todayOf = dailySlice(() => ({ refreshes: 0, paid: [] as number[] }))

function goodsOf(player: Player): number[] {
  const { rows } = shop_limit
  // Nothing about the shelf is stored; it follows from the day and the refreshes, so the same
  // inputs give the same goods again. A refresh moves on as far as a day does: day 100 with one
  // refresh starts at 909, as day 101 does with none.
  const first = SHELF * (today() + todayOf(player).refreshes)
  // With 40 rows and `first` at 900, the places read rows 20, 27, 34, then 1, since 41 wraps
  // around.
  return Array.from({ length: SHELF }, (_, place) => rows[(STRIDE * (first + place)) % rows.length]!.id)
}

export const limitedShelf = (player: Player): LimitedShelf => ({
  startTime: midnightOf(),
  endTime: nextDay(),
  shopIds: goodsOf(player).join(),
  paidShopIds: todayOf(player).paid.join(),
})

type Refreshes = Required<Pick<LoginReply, 'timeLimitShopFreeRefresh' | 'timeLimitShopTotalRefresh'>>

export function refreshCounters(player: Player): Refreshes {
  const { refreshes } = todayOf(player)
  return {
    timeLimitShopFreeRefresh: Math.min(refreshes, FREE_REFRESHES),
    timeLimitShopTotalRefresh: refreshes,
  }
}

function tellShelf(player: Player): void {
  player.push('PUSH_SHOP_BUY_LIMIT_TIME', limitedShelf(player))
  player.push('PUSH_USER_DATA_COMMON', refreshCounters(player))
}

export const limitedAnswers = {
  /** Each good on the shelf is sold once. */
  Limit_Shop_Buy({ player, params: { shopId, amount } }) {
    const { paid } = todayOf(player)
    // Checked against the present shelf, so a good from before a refresh or midnight can't be
    // bought any more.
    if (!goodsOf(player).includes(shopId)) throw new Refusal(NOT_SOLD)
    if (paid.includes(shopId) || amount > 1) throw new Refusal(SOLD_OUT)
    const { item_id, number, price_shop } = shop_limit.row(shopId)
    pay(player, { gold: price_shop })
    // Must come before the push, which reads `paid` to mark the good as sold.
    paid.push(shopId)
    player.push('PUSH_SHOP_BUY_LIMIT_TIME', limitedShelf(player))
    return { reward: give(player, { items: [{ itemId: item_id, itemCount: number }] }) }
  },

  LimitedShopRefresh({ player, params }) {
    const today = todayOf(player)
    if (today.refreshes >= ALL_REFRESHES) throw new Refusal('shop_limit_no_refresh')
    // The number of refreshes already paid for, used as the step on the price ladder. With 2 free
    // ones, the third refresh gets 0, the first step; a negative number means this one is free.
    const paidBefore = today.refreshes - FREE_REFRESHES
    if (paidBefore >= 0) {
      // A client that still takes the refresh for a free one is refused rather than charged.
      must(params.isPay, CHANGED)
      pay(player, { gold: ladderPrice(REFRESH_PRICES, paidBefore) })
    }
    today.refreshes++
    // The new shelf starts unsold. Both changes must precede `tellShelf`, which works out the
    // goods from the new count.
    today.paid = []
    tellShelf(player)
    return limitedShelf(player)
  },
} satisfies Answers
