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

/** The orders that wait for their payment, by the publisher's id. */
const openOrdersOf = sharedSlice(() => new Map<string, { buyer: Player; payment: StorePayment }>())
const ordersIn = ({ server }: WebCall) => openOrdersOf(server.worlds[0]!)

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
  const payment = { transId: prodOrderId, goodsId: offer.id, price }
  ordersIn(call).set(platformOrderId, { buyer: player, payment })
  const chargeInfo: ChargeInfo = {
    chargeTotal: price,
    chargeCoin,
    chargeData: {
      notifyUrl: origin + NOTIFY_PATH,
      platformOrderId,
      mustcharge: Number(walletOf(player).coins < chargeCoin),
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

/** Ends an open order of the user, by paying it from his coins or not. */
const close = (isPaid: boolean) => (call: WebCall) => {
  const { userId, platformOrderId = '' } = call.fields
  const open = ordersIn(call).get(platformOrderId)
  if (!open || open.buyer.account !== playerOfUser(call.server, userId)?.account) return REFUSED
  ordersIn(call).delete(platformOrderId)
  if (isPaid) payWithCoins(buyerOf(call.server, open.buyer.account, open.buyer.uid)!, open.payment)
  return DONE
}

export const orderServices: WebServices = {
  [`${PUBLISHER_PATH}open/v4/pay/order`]: order,
  [NOTIFY_PATH]: close(true),
  [`${PUBLISHER_PATH}open/v4/pay/cancelorder`]: close(false),
}
