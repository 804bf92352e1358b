import item from '#/content/tables/goods/item'
import type { Reward } from '#/protocol'
import { PayResult } from '@/core/const/messages/PayMsgs'
import { readReceipt, STORE_NOTICE_PATH, type StorePayment } from '@/platform/app/storeProtocol'
import { buyerOf } from '../account/accounts'
import type { GameServer } from '../core/GameServer'
import type { Player } from '../core/Player'
import { sharedSlice } from '../core/Slices'
import { seconds } from '../core/time'
import { allOrNothing } from '../core/transaction'
import { needsNoMorePatches, whyUseless } from '../looks/getting'
import { give, sumOfRewards } from '../player/rewards'
import { rewardFor } from '../quests/pay'
import { ledgerOf } from './ledger'
import { GOLD_PER_CNY, type Offer, partsOf } from './parts'
import { findOffer, kindOf, saleOf, tellOffers } from './sales'

/** The stores' transactions that have been delivered, to whichever player. The first world keeps those of all. */
const takenOf = sharedSlice(() => new Set<string>())

/**
 * Takes a store's payment, once however often it is reported. The offer need not be on sale any more: the player
 * has paid for it.
 */
export function takePayment(player: Player, { transId, goodsId, price, time }: StorePayment): void {
  const [offer, taken] = [findOffer(goodsId), takenOf(player.server.worlds[0]!)]
  if (offer?.product_id !== price) return deliverNothing(player, PayResult.Refused, transId, goodsId)
  if (taken.has(transId)) return deliverNothing(player, PayResult.Repeated, transId, goodsId)
  taken.add(transId)
  // A phone's clock may be fast, and would take the next day's pack.
  const ordered = time && Math.min(Math.floor(time / 1000), seconds())
  deliver(player, offer, { orderId: transId, ordered })
}

export function deliverNothing(player: Player, result: number, orderId: string, exchangeId: number): void {
  player.push('PUSH_PAY_TO_SERVER', { result, orderId, exchangeId })
}

/**
 * What the offer's reward row gives. Gold replaces what the player can't use any more, because he has paid twice before
 * either payment arrived, or has got it elsewhere meanwhile.
 */
function contentsOf(player: Player, { reward, product_id }: Offer): Reward {
  const contents = rewardFor(player, reward)
  const items = contents.items?.filter(
    ({ itemId }) => !whyUseless(player, item.row(itemId)) && !needsNoMorePatches(player, itemId),
  )
  const gold = items?.length === contents.items?.length ? 0 : GOLD_PER_CNY * product_id
  return sumOfRewards([{ ...contents, items }, { resource: { gold } }])
}

/** Gives all that an offer brings. The confirmation leaves last, since the views redraw on it. */
export function deliver(
  player: Player,
  offer: Offer,
  { orderId = '', ordered = seconds() }: { orderId?: string; ordered?: number } = {},
): void {
  const gold = offer.gold * (saleOf(player, offer, ordered)?.multiple || 1)
  ledgerOf(player).push({ offerId: offer.id, ordered, time: seconds() })
  const resource = sumOfRewards([
    give(player, { resource: { gold } }),
    give(player, contentsOf(player, offer)),
    kindOf(player, offer).deliver?.(player, offer) ?? {},
    ...partsOf(player).map(part => part.paid?.(player, offer) ?? {}),
  ])
  tellOffers(player)
  player.push('PUSH_PAY_TO_SERVER', {
    result: PayResult.Delivered,
    orderId,
    exchangeId: offer.id,
    productId: String(offer.product_id),
    resource,
  })
}

/** Hears the store of an Android phone, whose client sends no receipt. False for any other address. */
export function takeStoreNotice(server: GameServer, url: string): boolean {
  const { pathname, searchParams } = new URL(url, 'http://local')
  if (pathname !== STORE_NOTICE_PATH) return false
  const player = buyerOf(server, searchParams.get('account') ?? '', searchParams.get('uid'))
  const payment = readReceipt(searchParams.get('receipt') ?? '')
  if (player && payment) allOrNothing(() => takePayment(player, payment))
  return true
}
