import { PayMsgs } from '@/core/const'
import { tip } from '@/core/local'
import { DATA } from '@/data'
import { host } from '@/engine'
import { X } from '@/framework/errors'
import { FMessageConnectionAbstract } from '@/framework/messages'
import { service } from '@/framework/service'
import { Str } from '@/framework/tool'
import { NET, RequestId } from '@/net'
import { AppNativeCall, type NativePayment } from '../bridge'
import { reportOrder } from './reportOrder'
import { type Order, type Receipt, StoredOrders } from './StoredOrders'

export enum NativePayMode {
  PAY_IOS = 0,
  PAY_ANDROID = 1,
  PAY_OTHER = 2,
}

const { PayResult } = PayMsgs
const ERROR_LENGTH = 200

/**
 * Carries a purchase from the shop's request to the phone's store. On iOS it also brings the store's receipt to the
 * server, and keeps the order on the device until the server has confirmed it. On Android the store tells the server,
 * and no order is kept.
 */
export class AppNativePayModel extends FMessageConnectionAbstract {
  /** The last choice also holds for payments that ask for none. */
  private payChannel = ''
  /**
   * Android's latest purchase, until it is confirmed or the player logs in. While offline the client still lists a paid
   * offer, and only this keeps the player from paying for it again.
   */
  private unconfirmed: { id: number; isPaid: boolean } | null = null

  constructor(private readonly mode = NativePayMode.PAY_IOS) {
    super()
  }

  /** Also sent after a reconnect. */
  onFMessage_LOGIN_SUCCESS(): boolean {
    this.unconfirmed = null
    this.tryFixOrders()
    return true
  }

  onFMessage_PayMsgsRequest({ data: request }: PayMsgs.Message<'PayMsgsRequest'>): boolean {
    const open = ordersOf().blocking()
    if (open) {
      this.tryFixOrders()
      // The store shows its sheet again only for what the player has tapped.
      if (open.data || open.id !== request?.id) tip('pay_order_open')
    } else if (this.unconfirmed?.isPaid && this.unconfirmed.id === request?.id) tip('pay_order_open')
    else if (request) this.chooseChannel(() => this.startOrder(request))
    return true
  }

  onFMessage_PayToServerPush({ data }: PayMsgs.Message<'PayToServerPush'>): boolean {
    if (Number(data?.exchangeId) === this.unconfirmed?.id) this.unconfirmed = null
    if (!data || !this.isIos) return true
    const { result = 0, orderId = '' } = data
    if (orderId && (result === PayResult.Delivered || result === PayResult.Repeated))
      AppNativeCall.call_NativePayFinishOrder(String(orderId))
    // The server knows of an order only by its receipt.
    const orders = ordersOf()
    const order = orders.confirmedBy(data, ({ data: paid }) => paid && [paid.orderid, paid.exchangeid])
    if (!order) return true
    if (result === PayResult.Delivered) reportOrder('PayServerOutputOrder', order, 0)
    orders.remove(order)
    this.askStore()
    return true
  }

  private get isIos(): boolean {
    return this.mode === NativePayMode.PAY_IOS
  }

  /** Asks server and store what has become of the open orders. The store charges nothing new for them. */
  private tryFixOrders() {
    for (const { data } of ordersOf().all()) if (data) sendReceipt(data)
    this.askStore()
  }

  /** The store answers for one order at a time. */
  private askStore() {
    const order = ordersOf()
      .all()
      .find(({ data }) => !data)
    if (order) this.launchPay(order, true)
  }

  private chooseChannel(then: () => void) {
    if (!AppNativeCall.call_nativeNeedChoosePay()) return then()
    service('ui').OpenUI('ChoosePayChannel', {
      delegate: this,
      showArr: AppNativeCall.call_canSupportWechatLogin() ? ['alipay', 'wx'] : ['alipay'],
      sureCallBack: channel => {
        this.payChannel = channel
        then()
      },
    })
  }

  private startOrder({ id, product_id, price }: PayMsgs.PayRequest) {
    const order = { guid: Str.guid(), id, product_id, price, buyQuantity: price * 10, time: host().now() }
    if (this.isIos) {
      ordersOf().put(order)
      reportOrder('PayBuy', order)
    } else this.unconfirmed = { id, isPaid: false }
    this.launchPay(order, false)
  }

  private launchPay(order: Order, fillOrder: boolean) {
    const { id, product_id, price, guid = '', time } = order
    // Another account may be playing by the time the store answers.
    const buyer = DATA.UserData.StrUid
    try {
      AppNativeCall.call_NativePayment(
        { goodsId: id, productId: product_id, price, guid, time },
        payment => this.approved(order, buyer, payment),
        () => this.failed(order, buyer),
        { fillOrder, payChannel: this.payChannel },
      )
    } catch (error) {
      service('analytics').PostExtraAction('AppPayError', { errInfo: String(error).slice(0, ERROR_LENGTH) })
    }
  }

  private approved(order: Order, buyer: string, payment?: NativePayment) {
    if (this.mode === NativePayMode.PAY_OTHER) return X.error('This pay mode has no payment')
    reportOrder('PayBuyRet', order, 0)
    if (this.unconfirmed?.id === order.id) this.unconfirmed.isPaid = true
    if (!this.isIos || !payment) return
    const { receipt, transId, exchangeId, sandbox } = payment
    const data = { data: receipt, orderid: transId, exchangeid: exchangeId, istest: sandbox }
    const orders = new StoredOrders(buyer)
    const kept = orders.find(order)
    const unpaid = kept && !kept.data ? kept : { guid: transId, id: 0, product_id: 0, price: 0 }
    orders.put({ ...unpaid, data })
    if (buyer === DATA.UserData.StrUid) sendReceipt(data)
  }

  private failed(order: Order, buyer: string) {
    if (this.mode === NativePayMode.PAY_OTHER) return X.error('This pay mode has no payment')
    const orders = new StoredOrders(buyer)
    const kept = orders.find(order)
    // A stored receipt means that money was taken, whatever the store reports afterwards.
    if (kept?.data) return
    tip('public162')
    if (kept) orders.remove(kept)
    reportOrder('PayBuyRet', order, 1)
  }
}

const ordersOf = () => new StoredOrders(DATA.UserData.StrUid)
const sendReceipt = (receipt: Receipt) => NET.send(RequestId.SendPayToServer_ios, receipt)
