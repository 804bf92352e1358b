/*
 * Carries a purchase from the order through the payment to the notice. `createOrder` adds the
 * game's constants, `rechargeOrder` places the order at the publisher, and on a `code` of 0
 * `charge` opens the platform's payment with the terms of the reply. A paid order goes through
 * `orderCallFunc` into `notices`, which hold it until it is delivered. Events tell of the order
 * and the payment, not of that delivery.
 */
import type { Payment } from '../../mini/runtime'
import { click } from '../base/BiLog'
import { postForm } from '../base/HttpUtil'
import { guarded, LOGD, shown } from '../base/log'
import { announce } from '../base/NotificationCenter'
import { SystemInfo, UserInfo } from '../base/state'
import { Util } from '../base/Util'
import { COINS_A_YUAN } from './coins'
import { Notices } from './Notices'

interface Order {
  prodId: string
  prodPrice: number
  prodName: string
  prodCount?: number
  chargeType: string
  gameId: number
  appInfo?: string | object
  /** The game's own id of the order. */
  extraProdId?: string
  mustcharge?: number
}

export interface ChargeInfo {
  /** The price in yuan. */
  chargeTotal: number
  chargeCoin: number
  chargeData?: Pick<Payment, 'mode' | 'env' | 'offerId' | 'platform' | 'zoneId'> & {
    notifyUrl: string
    platformOrderId: string
    buyQuantity?: number
    /** 1 when the player has to pay. */
    mustcharge: number
  }
}

const CHARGE_TYPE = 'wxapp.iap'
/** The only error of a payment after which the order is cancelled at the publisher. */
const ENDS_ORDER = 2

/**
 * One instance for the whole run. The SDK's installation also has it send after each login, which
 * delivers what an earlier run left on the device.
 */
export const notices = new Notices()

/** Purchases through the publisher's order service. The game hears of their outcome from its own server. */
export const QNPayInterface = {
  createOrder(
    prodId: string,
    prodPrice: number,
    prodName: string,
    prodCount?: number,
    extraProdId = '',
    appInfo: string | object = {},
  ): void {
    click('ClickWXPayStart', prodId, prodPrice, prodName, prodCount)
    QNPayInterface.rechargeOrder({
      prodId,
      prodPrice,
      prodName,
      prodCount,
      extraProdId,
      appInfo,
      chargeType: CHARGE_TYPE,
      gameId: SystemInfo.gameId,
    })
  },

  // `extraProdId` travels under the name `prodOrderId`. A missing `mustcharge` is sent as 1, but
  // whether the player pays is decided by the `mustcharge` of the reply.
  rechargeOrder({ extraProdId: prodOrderId = '', prodCount = 1, mustcharge = 1, ...order }: Order): void {
    const send = () =>
      postForm({
        url: `${SystemInfo.loginUrl}open/v4/pay/order`,
        data: { ...buyer(), ...order, prodCount, mustcharge, prodOrderId },
        success(reply) {
          LOGD(null, `quillon rechargeOrder success, params:${shown(reply)}`)
          const { code, chargeInfo } = reply.data?.result ?? {}
          if (code === 0) return charge(order.prodId, chargeInfo, reply)
          announce('CREATE_PAY_ORDER_FAIL', reply)
          click('CreatPayOrderFail', code, order.prodId)
        },
        fail: error => announce('CREATE_PAY_ORDER_FAIL', error),
      })
    guarded('QuillonSDK.rechargeOrder', send, console.error)
  },

  // The buyer is read now and stored with the notice, so a repeat after a change of account still
  // names the one who paid.
  orderCallFunc(url: string, platformOrderId: string, _coins?: number): void {
    notices.add({ url, fields: { ...buyer(), platformOrderId } })
  },

  cancelOrder(platformOrderId: string): void {
    const { userId, appId, clientId } = buyer()
    const send = () =>
      postForm({
        url: `${SystemInfo.loginUrl}open/v4/pay/cancelorder`,
        data: { platformOrderId, appId, userId, clientId, payType: CHARGE_TYPE },
        success: reply => LOGD(null, `quillon cancelOrder success, params:${shown(reply)}`),
        fail: error => LOGD(null, `quillon cancelOrder fail, params:${shown(error)}`),
      })
    guarded('QuillonSDK.cancelOrder', send, console.error)
  },
}

function buyer() {
  const { appId, wxAppId, clientId } = SystemInfo
  return { userId: UserInfo.userId, appId, wxAppId, clientId, imei: 'null', uuid: Util.getLocalUUID() }
}

function charge(prodId: string, info: ChargeInfo | undefined, reply: object) {
  if (!info?.chargeData) return
  const { notifyUrl, platformOrderId, buyQuantity, mustcharge, mode, env, offerId, platform, zoneId } =
    info.chargeData
  const notify = () => QNPayInterface.orderCallFunc(notifyUrl, platformOrderId, info.chargeCoin)
  LOGD(null, `quillon rechargeOrder success 创建订单成功, chargeData.mustcharge =${mustcharge}`)
  // With any value but 1 the payment is skipped, the notice goes out at once, and listeners get
  // `CREATE_PAY_ORDER_FAIL` with the reply. `Number` lets a '1' written as text count too.
  if (Number(mustcharge) !== 1) {
    announce('CREATE_PAY_ORDER_FAIL', reply)
    return notify()
  }
  // The same four values go into the clicks for the created order, the payment and its failure, so
  // the records of one order can be matched.
  const logged = [prodId, mode, offerId, platformOrderId]
  announce('CREATE_PAY_ORDER_SUCCESS', reply)
  click('CreatPayOrderSuccess', 0, ...logged)
  // When the reply gives no quantity, or 0, it follows from the price: 6 yuan buy 10 * 6 = 60
  // coins. On a platform without this method nothing opens and neither callback runs, so no notice
  // is sent.
  globalThis.wx?.requestMidasPayment?.({
    mode,
    env,
    offerId,
    platform,
    zoneId,
    currencyType: 'CNY',
    buyQuantity: buyQuantity || COINS_A_YUAN * info.chargeTotal,
    success(answer) {
      announce('SDK_WX_PAY_SUCCESS', answer)
      click('WXPaySuccess', ...logged)
      notify()
    },
    fail(error) {
      announce('SDK_WX_PAY_FAIL', error)
      click('WXPayFail', ...logged)
      LOGD(null, `米大师支付 fail params = ${shown(error)}`)
      // After other errors the order is left as it is at the publisher; only the event, the click
      // and the log tell of them.
      if (error.errCode === ENDS_ORDER) QNPayInterface.cancelOrder(platformOrderId)
    },
  })
}
