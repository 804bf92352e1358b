import type { ParamsOf } from '#/protocol'
import type { Confirmation } from '#/protocol/offers'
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
  /** Milliseconds by the device's clock. An order without one never expires. */
  time?: number
  /** The receipt, set once the store has approved the payment. */
  data?: Receipt
}

const LASTS = 30 * 86_400_000

/** The one unfinished order of a player, which the device keeps through crashes and restarts. */
export class StoredOrder<Kept extends Order = Order> {
  private readonly key: string

  constructor(uid: string) {
    this.key = `CurrentPayOrder_${uid}`
  }

  /** An expired or unreadable order counts as none, and is removed. */
  load(): Kept | null {
    const order = LocalStorageUtils.get<Kept>(this.key)
    const isExpired = order?.time !== undefined && host().now() - order.time > LASTS
    if (typeof order?.id === 'number' && !isExpired) return order
    this.remove()
    return null
  }

  save(order: Kept): void {
    LocalStorageUtils.set(this.key, order)
  }

  remove(): void {
    LocalStorageUtils.del(this.key)
  }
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
