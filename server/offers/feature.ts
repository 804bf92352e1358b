/*
 * Ties the offers into the server: which rules apply to a kind of offer, what happens after a
 * purchase, and the requests with which a client lists offers, buys them and claims the bonus. The
 * ways to buy differ in their checks but share `deliver`, which enters the purchase in the ledger
 * and then calls `paid`.
 */
import { ITEM } from '#/content/tables/goods/ids'
import { PayResult } from '@/core/const/messages/PayMsgs'
import { GiftType } from '@/core/const/offers'
import { readReceipt } from '@/platform/app/storeProtocol'
import { spend } from '../bag/stock'
import type { Feature } from '../core/Feature'
import type { Player } from '../core/Player'
import { must, Refusal } from '../core/refusals'
import { claimBonus, firstPacks, tellBonus } from './firstCharge'
import { letOffersCome } from './giftFirst'
import { hadBefore } from './ledger'
import type { Offer } from './parts'
import { deliver, deliverNothing, takePayment } from './payments'
import { catalogueFor, findOffer, saleOf, tellOffers } from './sales'

/**
 * An unknown id and an offer that is not on sale now get the same refusal. It serves the requests
 * where no store has taken money yet; a store's payment goes through `takePayment`, which does not
 * ask this.
 */
function offerOnSale(player: Player, id: number): Offer {
  const offer = findOffer(id)
  if (!offer || !saleOf(player, offer)) throw new Refusal('skin_get_toast_001')
  return offer
}

export default {
  offers: {
    kinds: {
      // Each gold pack brings double the first time, and to everybody who was promised that when he ordered.
      [GiftType.BASE]: {
        // Without an order, any earlier delivery ends the doubling. With one, only deliveries
        // before that second count: ordered at 100, a pack still doubles although another arrived
        // at 120.
        onSale: (player, { id }, ordered = Number.POSITIVE_INFINITY) =>
          hadBefore(player, id, ordered) || { multiple: 2 },
      },
      [GiftType.CRYSTAL_GIFT]: { onSale: () => true },
      [GiftType.FIRST]: firstPacks,
    },
    paid(player) {
      // The purchase is already in the ledger here, so a first one makes the bonus claimable.
      letOffersCome(player)
      tellBonus(player)
    },
  },
  welcome: tellBonus,
  answers: {
    GET_SERVER_EXCHANGE: ({ player, params }) => catalogueFor(player, params.type),
    SendPayToServer_ios({ player, params: { data, orderid, exchangeid } }) {
      const payment = readReceipt(data)
      // The client's own numbers must match those in the receipt. Either way the result travels as
      // a push and the answer stays empty.
      if (payment?.transId === orderid && payment.goodsId === exchangeid) takePayment(player, payment)
      else deliverNothing(player, PayResult.Refused, orderid, exchangeid)
      return {}
    },
    DEV_SendPayToServer({ player, params, server }) {
      must(server.isDevelopment)
      deliver(player, offerOnSale(player, params.exchangeId))
      return {}
    },
    CRYSTAL_SendPayToServer({ player, params }) {
      const offer = offerOnSale(player, params.exchangeId)
      must(offer.use_crystal > 0)
      // Spent before the delivery, so that nothing has been given if this throws.
      spend(player, 'items', ITEM.crystalReceived, offer.crystal)
      deliver(player, offer)
      return { use: offer.crystal, exchangeId: offer.id }
    },
    FIRST_CHARGE_GET({ player }) {
      const reward = claimBonus(player)
      // The first pack may have been on sale for the bonus only.
      tellOffers(player)
      return { reward }
    },
  },
} satisfies Feature
