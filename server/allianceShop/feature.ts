/*
 * Sells goods for honour to members of an alliance. A daily record for each player holds how often
 * he has bought each good and whether he has seen the shop; the list is built from it, and a
 * purchase checks and updates it.
 */
import alliance_shop from '#/content/tables/alliance/alliance_shop'
import type { HonourShopRecord } from '#/protocol/allianceShop'
import { ownAlliance } from '../alliance/rights'
import { dailySlice } from '../core/dailySlice'
import type { Feature } from '../core/Feature'
import type { Player } from '../core/Player'
import { must, Refusal } from '../core/refusals'
import { nextDay } from '../core/time'
import { pay } from '../player/purse'
import { give } from '../player/rewards'

const SOLD_OUT = '100396'

/** The limits are the player's, so changing alliances doesn't renew them. */
const shelfOf = dailySlice(() => ({ bought: new Map<number, number>(), isSeen: false }))

function shopFor(player: Player): HonourShopRecord {
  const { bought, isSeen } = shelfOf(player)
  const items = alliance_shop.rows.map(({ id }) => ({ shopId: id, buyTimes: bought.get(id) ?? 0 }))
  return { end_time: nextDay(), new: !isSeen, items }
}

export default {
  answers: {
    ALLIANCE_SHOP({ player }) {
      // Called only for its refusal of players without an alliance.
      ownAlliance(player)
      return shopFor(player)
    },
    ALLIANCE_BUYSHOP({ player, params: { shopId, amount } }) {
      ownAlliance(player)
      const good = alliance_shop.find(shopId)
      must(good)
      const { bought } = shelfOf(player)
      const buyTimes = (bought.get(shopId) ?? 0) + amount
      // The whole amount must fit: with a limit of 5 and 3 bought, 2 more pass and 3 are refused.
      // A limit of 0 means none.
      if (good.buy_limit > 0 && buyTimes > good.buy_limit) throw new Refusal(SOLD_OUT)
      pay(player, { honor: good.price_shop * amount })
      // Counted after the payment, so a purchase that fails there uses up nothing of the limit.
      bought.set(shopId, buyTimes)
      return {
        shopId,
        buyTimes,
        reward: give(player, { items: [{ itemId: good.item_id, itemCount: amount }] }),
      }
    },
    ALLIANCE_SHOP_STATUE({ player }) {
      // Kept in the daily record, so the shop counts as new again the next day.
      shelfOf(player).isSeen = true
      return {}
    },
  },
} satisfies Feature
