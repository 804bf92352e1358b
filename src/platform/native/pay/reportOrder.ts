import { service } from '@/framework/service'
import type { Order } from './StoredOrders'

/** Tells analytics of a step of a payment. `ret` is 0 for a success and 1 for a failure. */
export function reportOrder(step: string, order: Pick<Order, 'id' | 'price' | 'guid'>, ret?: 0 | 1): void {
  const { id, price, guid } = order
  service('analytics').PostPayAction(step, {
    productid: String(id),
    num: 1,
    money: price,
    orderid: guid,
    ret,
  })
}
