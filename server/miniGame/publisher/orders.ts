import { host } from '@/engine'
import type { StorePayment } from '@/platform/app/storeProtocol'
import { PUBLISHER_PATH } from '@/platform/mini/standIn/protocol'
import { COINS_A_YUAN } from '@/platform/publisher/pay/coins'
import type { ChargeInfo } from '@/platform/publisher/pay/QNPayInterface'
import { buyerOf } from '../../account/accounts'
import type { Player } from '../../core/Player'
import { sharedSlice } from '../../core/Slices'
import { findOffer, saleOf } from '../../offers/sales'
import type { WebCall, WebServices } from '../WebService'
import { payWithCoins, walletOf } from '../wallet'
import { playerOfUser } from './users'

interface OpenOrder {
  buyer: Player
  payment: StorePayment
  /** The player's coins for it lie in his wallet. */
  isFunded?: boolean
}

/** The orders that have not been delivered, by the publisher's id. */
const openOrdersOf = sharedSlice(() => new Map<string, OpenOrder>())
const ordersIn = ({ server }: Pick<WebCall, 'server'>) => openOrdersOf(server.worlds[0]!)
const costOf = ({ payment }: OpenOrder) => payment.price * COINS_A_YUAN
const ordersOf = ({ server, account }: Player) =>
  [...ordersIn({ server })].filter(([, { buyer }]) => buyer.account === account)

/** The coins that belong to no paid order. */
const freeCoinsOf = (player: Player) =>
  ordersOf(player).reduce(
    (coins, [, order]) => coins - (order.isFunded ? costOf(order) : 0),
    walletOf(player).coins,
  )

/** The player has bought coins. The platform asks for one payment at a time, so they are for the latest such order. */
export function fundOrder(player: Player, coins: number): void {
  const [id, order] = ordersOf(player).findLast(([, one]) => !one.isFunded && costOf(one) === coins) ?? []
  if (id && order) ordersIn(player).set(id, { ...order, isFunded: true })
}

/** Pays an order from the buyer's coins, and delivers it. It stays open if they don't suffice. */
function settle(id: string, order: OpenOrder) {
  const { buyer, payment, isFunded } = order
  if (!isFunded && freeCoinsOf(buyer) < costOf(order)) return
  ordersIn(buyer).delete(id)
  payWithCoins(buyerOf(buyer.server, buyer.account, buyer.uid)!, payment)
}

/** What the player has paid for, and the publisher has not heard of yet. */
export const fundedOrders = (player: Player): string[] =>
  ordersOf(player).flatMap(([id, { isFunded }]) => (isFunded ? id : []))

/** Delivers those of the orders that are still open. */
export function settleAll(player: Player, ids: string[]): void {
  for (const [id, order] of ordersOf(player)) if (ids.includes(id)) settle(id, order)
}

const NOTIFY_PATH = `${PUBLISHER_PATH}open/v4/pay/notify`
const [DONE, REFUSED] = [{ result: { code: 0 } }, { result: { code: 1 } }]

function order(call: WebCall) {
  const {
    server,
    origin,
    fields: { userId, appInfo = '', prodPrice, prodOrderId },
  } = call
  const [player, offer, price] = [
    playerOfUser(server, userId),
    findOffer(offerIn(appInfo)),
    Number(prodPrice),
  ]
  if (!player || !prodOrderId || offer?.product_id !== price || !saleOf(player, offer)) return REFUSED
  const [platformOrderId, chargeCoin] = [`P${prodOrderId}`, price * COINS_A_YUAN]
  const payment = { transId: prodOrderId, goodsId: offer.id, price, time: host().now() }
  const mustcharge = Number(freeCoinsOf(player) < chargeCoin)
  ordersIn(call).set(platformOrderId, { buyer: player, payment })
  const chargeInfo: ChargeInfo = {
    chargeTotal: price,
    chargeCoin,
    chargeData: {
      notifyUrl: origin + NOTIFY_PATH,
      platformOrderId,
      mustcharge,
      mode: 'game',
      env: 0,
      offerId: 'stand-in',
      platform: 'android',
      zoneId: '1',
    },
  }
  return { result: { code: 0, chargeInfo } }
}

function offerIn(appInfo: string): number {
  try {
    return Number(JSON.parse(appInfo).payId)
  } catch {
    return 0
  }
}

/** The user has paid an open order, or has given it up. One that is funded comes all the same: he has lost the money. */
const close = (isPaid: boolean) => (call: WebCall) => {
  const { userId, platformOrderId = '' } = call.fields
  const open = ordersIn(call).get(platformOrderId)
  if (!open || open.buyer.account !== playerOfUser(call.server, userId)?.account) return REFUSED
  if (isPaid || open.isFunded) settle(platformOrderId, open)
  else ordersIn(call).delete(platformOrderId)
  return DONE
}

export const orderServices: WebServices = {
  [`${PUBLISHER_PATH}open/v4/pay/order`]: order,
  [NOTIFY_PATH]: close(true),
  [`${PUBLISHER_PATH}open/v4/pay/cancelorder`]: close(false),
}
