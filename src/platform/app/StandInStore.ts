import { DATA } from '@/data'
import { device, setTimer } from '@/engine'
import { serviceInUse } from '@/framework/service'
import { LocalStorageUtils } from '@/framework/storage'
import { gameCallbacks } from './gameCallbacks'
import type { Surroundings } from './StandInApp'
import { STORE_NOTICE_PATH, type StorePayment, writeReceipt } from './storeProtocol'

/** What goes wrong with the next payment, for tests. */
export interface StoreFault {
  /** The payment is declined. */
  fail?: boolean
  /** The money is taken at once, and the store answers so many seconds later. */
  late?: number
  twice?: boolean
}

const RETRY_AFTER = 3000

/**
 * Plays the phone's store: it shows a sheet, takes no money, and remembers each payment until it is finished. On iOS
 * the game finishes it, after the server's confirmation; on Android the store reports it to the server itself.
 */
export class StandInStore {
  fault: StoreFault | null = null
  /** The payment whose sheet the player has not answered. */
  private asking: StorePayment | null = null
  private readonly key: string

  constructor(private readonly surroundings: Surroundings) {
    this.key = `standInStore_${surroundings.account}`
    if (this.isAndroid) for (const payment of this.unfinished) this.tellServer(payment)
  }

  /**
   * With `fillOrder` the game asks what became of an order; one that was never paid then fails. On Android the game
   * keeps no order, so goods whose payment has not reached the server are approved again and not charged twice.
   */
  pay(
    guid: string,
    goodsId: number,
    price: number,
    { fillOrder = false, uid }: { fillOrder?: boolean; uid?: string },
  ): void {
    // A store goes by its own clock, not by the phone's, which may be wrong.
    const time = 1000 * DATA.ServerTime
    const payment = { transId: `T${guid}`, goodsId, price, uid, time }
    const paid = this.unfinished.find(one =>
      this.isAndroid ? one.goodsId === goodsId && one.uid === uid : one.transId === payment.transId,
    )
    const asked = this.asking?.transId === payment.transId ? this.asking : null
    if (paid) setTimer(() => this.approve(paid))
    else if (fillOrder && !asked) setTimer(() => this.decline())
    else this.ask(asked ?? payment)
  }

  finish(transId: string): void {
    this.unfinished = this.unfinished.filter(one => one.transId !== transId)
  }

  private get isAndroid(): boolean {
    return this.surroundings.system === 'android'
  }

  private get unfinished(): StorePayment[] {
    return LocalStorageUtils.get<StorePayment[]>(this.key, false) ?? []
  }

  private set unfinished(payments: StorePayment[]) {
    LocalStorageUtils.set(this.key, payments, false)
  }

  private ask(payment: StorePayment) {
    this.asking = payment
    serviceInUse('ui')?.OpenUI('StoreSheet', payment.goodsId, agrees => {
      this.asking = null
      if (agrees) this.take(payment)
      else setTimer(() => this.decline())
    })
  }

  private take(payment: StorePayment) {
    const { fail, late = 0, twice } = this.fault ?? {}
    this.fault = null
    if (!fail) this.unfinished = [...this.unfinished, payment]
    const answer = () => {
      if (fail) return this.decline()
      this.approve(payment)
    }
    setTimer(answer, 1000 * late)
    if (twice) setTimer(answer, 1000 * (late + 1))
  }

  private approve(payment: StorePayment) {
    const { transId, goodsId } = payment
    if (this.isAndroid) {
      this.tellServer(payment)
      gameCallbacks().js_PayCallBack('{"result":1}')
    } else {
      const receipt = writeReceipt(payment)
      gameCallbacks().js_NativePaymentCallback('ios', 'success', receipt, transId, String(goodsId), '1', '')
    }
  }

  private decline() {
    if (this.isAndroid) gameCallbacks().js_PayCallBack('{"result":0}')
    else gameCallbacks().js_NativePaymentCallback('ios', 'failed', '', '', '', '1', '{}')
  }

  /** Repeats the notice until the server has answered. */
  private tellServer(payment: StorePayment) {
    const { address, account } = this.surroundings
    const query = new URLSearchParams({ account, uid: payment.uid ?? '', receipt: writeReceipt(payment) })
    device().request({ url: `${address}${STORE_NOTICE_PATH}?${query}`, method: 'POST' }, ({ status }) => {
      if (status === 200) this.finish(payment.transId)
      else setTimer(() => this.tellServer(payment), RETRY_AFTER)
    })
  }
}
