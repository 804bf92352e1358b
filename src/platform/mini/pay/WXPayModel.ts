/*
 * Turns a purchase request into a payment, keeps the outcome in a store that belongs to the buying
 * account, and sends it to the server. An order enters the store when the platform answers, not
 * when the payment opens, and leaves it when a push from the server matches it. Until then it is
 * sent again at each login, and whenever a new purchase is asked for while the store is blocking.
 */
import type { Confirmation } from '#/protocol/offers'
import { PayMsgs } from '@/core/const'
import { tip } from '@/core/local'
import { DATA } from '@/data'
import { host } from '@/engine'
import { FMessageConnectionAbstract } from '@/framework/messages'
import { service } from '@/framework/service'
import { Str } from '@/framework/tool'
import { NET, RequestId } from '@/net'
import { reportOrder } from '../../native/pay/reportOrder'
import { type Order, StoredOrders } from '../../native/pay/StoredOrders'
import { COINS_A_YUAN } from '../../publisher/pay/coins'
import { Platform } from '../modules/Platform'
import type { PlatformError } from '../runtime'
import { miniSettings } from '../settings'

/** It has the platform's error once a payment was refused. */
interface MiniOrder extends Order, PlatformError {
  guid: string
  buyQuantity: number
  time: number
  qnPayId: string
}

/**
 * Carries a purchase from the shop to the platform's payment, and the platform's answer to the server. Either answer
 * stays on the device until the server has confirmed it: the server decides what a refusal means.
 */
export class WXPayModel extends FMessageConnectionAbstract {
  onFMessage_LOGIN_SUCCESS(): boolean {
    this.tryLocalOrders()
    return true
  }

  onFMessage_PayMsgsRequest({ data: request }: PayMsgs.Message<'PayMsgsRequest'>): boolean {
    // A blocking order is sent again instead of starting a second payment, since only a
    // confirmation takes orders out of the store.
    if (ordersOf().blocking()) {
      this.tryLocalOrders()
      tip('pay_order_open')
    } else if (request) this.purchase(request)
    return true
  }

  onFMessage_PayToServerPush({ data }: PayMsgs.Message<'PayToServerPush'>): boolean {
    if (data) this.parseServerPayInfo(data)
    return true
  }

  /**
   * Sends the bare id: no payment is opened and no order is stored.
   */
  onFMessage_Dev_PayMsgsRequest({ data }: PayMsgs.Message<'Dev_PayMsgsRequest'>): boolean {
    if (data) NET.send(RequestId.DEV_SendPayToServer, { exchangeId: data.id })
    return true
  }

  private tryLocalOrders() {
    // Sending does not remove an order, so the server can receive the same `guid` more than once.
    for (const order of ordersOf().all()) tellServer(order)
  }

  private purchase({ id, product_id, price, name, qnPayId }: PayMsgs.PayRequest) {
    // This `guid` stays with the order through payment, store and server message, and is one of
    // the two values by which a confirmation finds it again.
    const [guid, buyQuantity] = [Str.guid(), price * COINS_A_YUAN]
    const order = { guid, id, product_id, price, buyQuantity, time: host().now(), qnPayId }
    const { StrUid: uid, ServerId } = DATA.UserData
    reportOrder('PayMidas', order)
    if (globalThis.isOpenQnSDK && globalThis.qnwx) {
      // The publisher's SDK takes over the whole payment here. `answered` is not called for such
      // an order, so this class neither stores it nor sends it to the server.
      const appInfo = JSON.stringify({ uid, serverId: String(ServerId), orderid: guid, payId: id })
      return globalThis.qnwx.QNPayInterface.createOrder(qnPayId, price, name, 1, guid, appInfo)
    }
    Platform.doPlatformPay({
      mode: 'game',
      env: 0,
      offerId: miniSettings.offerId,
      currencyType: 'CNY',
      platform: 'android',
      zoneId: '1',
      buyQuantity,
      success: () => this.answered(uid, order, 0),
      // The default `{}` keeps a `fail` that comes without an argument from throwing in the
      // destructuring.
      fail: ({ errCode, errMsg } = {}) => this.answered(uid, { ...order, errCode, errMsg }, 1),
    })
  }

  /** Another account may be playing by the time the platform answers. */
  private answered(buyer: string, order: MiniOrder, ret: 0 | 1) {
    reportOrder('PayMidasRet', order, ret)
    // Stored before it is sent, so that the order is still there if the message gets lost. If the
    // account has changed meanwhile, the order waits in the buyer's store for that account's next
    // login.
    ordersOf(buyer).put(order)
    reportOrder('PayBuy', order)
    if (buyer === DATA.UserData.StrUid) tellServer(order)
  }

  /**
   * An `exchangeId` missing from the push becomes -1, which `biPayBuyRet` treats as unknown
   * because it is below 0.
   */
  private parseServerPayInfo({ result, orderId = '', exchangeId = -1, productId = '' }: Confirmation) {
    const orders = ordersOf()
    const order = orders.confirmedBy({ orderId, exchangeId }, ({ guid, id }) => [guid, id])
    if (globalThis.wx)
      this.biPayBuyRet(
        orderId,
        exchangeId,
        order ?? orders.all()[0],
        result === PayMsgs.PayResult.Delivered ? 0 : 1,
      )
    globalThis.qnwx?.LOGD?.('parseServerPayInfo', `${orderId} ${exchangeId} ${productId}`)
    // The order goes whatever `result` says, because the server's answer settles a refused payment
    // too.
    if (order) orders.remove(order)
  }

  /** The stored order fills in what the confirmation leaves out. */
  private biPayBuyRet(orderId: string, exchangeId: number, order: MiniOrder | undefined, ret: 0 | 1) {
    // With `exchangeId` 12 in the push, no `orderId`, and a stored order of id 7, the report joins
    // the stored `guid` to id 12. An id of 0 counts as known, hence the comparisons with
    // `undefined` below.
    const guid = orderId || order?.guid
    const id = exchangeId >= 0 ? exchangeId : order?.id
    const price = service('exchange').getExchangeConfigById(exchangeId)?.product_id ?? order?.price
    if (guid && id !== undefined && price !== undefined)
      reportOrder('PayBuyRet', { guid, id, price: Number(price) }, ret)
  }
}

/**
 * The default is worked out at each call, so a change of account also changes the store.
 */
const ordersOf = (uid = DATA.UserData.StrUid) => new StoredOrders<MiniOrder>(uid)

/** The outcome comes as a push. */
function tellServer({
  id: exchangeId,
  product_id,
  price,
  buyQuantity,
  guid,
  time,
  errMsg,
  errCode,
}: MiniOrder) {
  // The error fields are left out when undefined, while an `errCode` of 0 is still sent.
  NET.send(RequestId.SendPayToServer, {
    exchangeId,
    product_id,
    price,
    buyQuantity,
    guid,
    time,
    ...(errMsg !== undefined && { errMsg }),
    ...(errCode !== undefined && { errCode }),
  })
}
