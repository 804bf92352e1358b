import type { ParamsOf } from '#/protocol'
import type { Confirmation } from '#/protocol/offers'
import { DAY } from '@/core/const/time'
import { host } from '@/engine'
import { LocalStorageUtils } from '@/framework/storage'

export type Receipt = ParamsOf<'SendPayToServer_ios'>

export interface Order {
  guid?: string
  /** The offer. */
  id: number
  product_id: number
  price: number
  buyQuantity?: number
  /** Milliseconds by the device's clock. */
  time?: number
  /** The receipt, set once the store has approved the payment. */
  data?: Receipt
}

/** How orders lie in the storage: the newest, with the older ones inside. */
type Chain<Kept> = Kept & { next?: Chain<Kept> }

const BLOCKS_FOR = 30 * 1000 * DAY

/**
 * The unfinished orders of a player, newest first, which the device keeps through crashes and restarts. Money may have
 * been taken for them, so they have no age at which they are dropped: only an answer of the store or the server ends one.
 */
export class StoredOrders<Kept extends Order = Order> {
  private readonly key: string

  constructor(uid: string) {
    this.key = `CurrentPayOrder_${uid}`
  }

  /** An unreadable order counts as none. */
  all(): Kept[] {
    const orders: Kept[] = []
    let chain = LocalStorageUtils.get<Chain<Kept>>(this.key)
    while (chain) {
      const { next, ...order } = chain
      if (typeof order.id === 'number') orders.push(order as unknown as Kept)
      chain = next ?? null
    }
    return orders
  }

  /** The order that must end before another offer is sold. One that nobody answers doesn't close the shop for ever. */
  blocking(): Kept | undefined {
    return this.all().find(({ time = 0 }) => host().now() - time <= BLOCKS_FOR)
  }

  find({ guid }: Pick<Order, 'guid'>): Kept | undefined {
    return this.all().find(one => one.guid === guid)
  }

  /**
   * The order that the server confirms, which needn't be the newest, or one at all: crystals pay without. `reported` tells
   * by which number and offer the server knows an order. Not every server names the order; then the offer tells, and a
   * confirmation that names neither is of the newest one.
   */
  confirmedBy(
    { orderId = '', exchangeId = -1 }: Partial<Confirmation>,
    reported: (order: Kept) => [orderId: string, offerId: number | string] | undefined,
  ): Kept | undefined {
    return this.all().find(order => {
      const [id, offerId] = reported(order) ?? []
      if (id === undefined) return false
      return orderId ? String(orderId) === id : exchangeId < 0 || Number(exchangeId) === Number(offerId)
    })
  }

  /** Adds an order, or replaces what is known of it so far. */
  put(order: Kept): void {
    const orders = this.all()
    const place = orders.findIndex(({ guid }) => guid === order.guid)
    if (place < 0) orders.unshift(order)
    else orders[place] = order
    this.save(orders)
  }

  remove({ guid }: Kept): void {
    const orders = this.all()
    const place = orders.findIndex(one => one.guid === guid)
    this.save(orders.filter((_, index) => index !== place))
  }

  /** A character has been deleted: the one that goes on gets what the other has paid for, at the next login. */
  passOn(uid: string): void {
    const heir = new StoredOrders<Kept>(uid)
    heir.save([...heir.all(), ...this.all()])
    this.save([])
  }

  private save(orders: Kept[]) {
    const chain = orders.reduceRight<Chain<Kept> | undefined>(
      (next, order) => ({ ...order, next }),
      undefined,
    )
    if (chain) LocalStorageUtils.set(this.key, chain)
    else LocalStorageUtils.del(this.key)
  }
}
