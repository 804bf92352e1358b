import type { StorePayment } from '@/platform/app/storeProtocol'
import { PUBLISHER_PATH } from '@/platform/mini/standIn/protocol'
import { COINS_A_YUAN } from '@/platform/publisher/pay/coins'
import type { ChargeInfo } from '@/platform/publisher/pay/QNPayInterface'
import { slice } from '../../core/Player'
import { findOffer, saleOf } from '../../offers/sales'
import type { WebCall, WebServices } from '../WebService'
import { payWithCoins, walletOf } from '../wallet'
import { playerOfUser } from './users'

/** The orders that wait for their payment, by the publisher's id. */
export const openOrdersOf = slice(() => new Map<string, StorePayment>())

const NOTIFY_PATH = `${PUBLISHER_PATH}open/v4/pay/notify`
const [DONE, REFUSED] = [{ result: { code: 0 } }, { result: { code: 1 } }]

function order({ server, origin, fields: { userId, appInfo = '', prodPrice, prodOrderId } }: WebCall) {
  const [player, offer, price] = [
    playerOfUser(server, userId),
    findOffer(offerIn(appInfo)),
    Number(prodPrice),
  ]
  if (!player || !prodOrderId || offer?.product_id !== price || !saleOf(player, offer)) return REFUSED
  const [platformOrderId, chargeCoin] = [`P${prodOrderId}`, price * COINS_A_YUAN]
  openOrdersOf(player).set(platformOrderId, { transId: prodOrderId, goodsId: offer.id, price })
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

/** Ends an open order, by paying it from the player's coins or not. */
const close =
  (isPaid: boolean) =>
  ({ server, fields: { userId, platformOrderId = '' } }: WebCall) => {
    const player = playerOfUser(server, userId)
    const payment = player && openOrdersOf(player).get(platformOrderId)
    if (!player || !payment) return REFUSED
    openOrdersOf(player).delete(platformOrderId)
    if (isPaid) payWithCoins(player, payment)
    return DONE
  }

export const orderServices: WebServices = {
  [`${PUBLISHER_PATH}open/v4/pay/order`]: order,
  [NOTIFY_PATH]: close(true),
  [`${PUBLISHER_PATH}open/v4/pay/cancelorder`]: close(false),
}
