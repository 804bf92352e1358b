import type { ParamsOf } from '#/protocol'
import type { Confirmation } from '#/protocol/offers'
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
  /** One that a deleted character has left, whose turn comes when this one has ended. */
  next?: Order
}

/**
 * The one unfinished order of a player, which the device keeps through crashes and restarts. Money may have been taken
 * for it, so it has no age at which it is dropped: only an answer of the store or the server ends it.
 */
export class StoredOrder<Kept extends Order = Order> {
  private readonly key: string

  constructor(uid: string) {
    this.key = `CurrentPayOrder_${uid}`
  }

  /** An unreadable order counts as none, and is removed. */
  load(): Kept | null {
    const order = LocalStorageUtils.get<Kept>(this.key)
    if (typeof order?.id === 'number') return order
    this.remove()
    return null
  }

  save(order: Kept): void {
    LocalStorageUtils.set(this.key, order)
  }

  remove(): void {
    const { next } = LocalStorageUtils.get<Order>(this.key) ?? {}
    if (next) LocalStorageUtils.set(this.key, next)
    else LocalStorageUtils.del(this.key)
  }
}

/** A character has been deleted: the one that goes on gets what the other has paid for, at the next login. */
export function passOrderOn(deletedUid: string, uid: string): void {
  const [left, own] = [new StoredOrder(deletedUid), new StoredOrder(uid)]
  const [order, open] = [left.load(), own.load()]
  if (!order) return
  own.save(open ? { ...open, next: order } : order)
  left.remove()
}

/**
 * Whether the server confirms this order, and not an earlier one or a payment with crystals. Not every server names the
 * order; then the offer tells, and a confirmation that names neither is of the one that is open.
 */
export function isConfirmed(
  { orderId = '', exchangeId = -1 }: Pick<Partial<Confirmation>, 'orderId' | 'exchangeId'>,
  reported: { orderId: string; offerId: number },
): boolean {
  return orderId
    ? String(orderId) === reported.orderId
    : exchangeId < 0 || Number(exchangeId) === reported.offerId
}
