import type { OrderQueueType } from '@/core/const/orderQueues'
import { type Described, describeRequests, flag, type Id, id, ids, int, request } from './core'

/** A timed job as the server sends it; further fields depend on the type. */
export interface OrderQueue extends Record<string, any> {
  id: Id
  type: OrderQueueType
  /** In seconds; -1 when the work is done. */
  durationTime?: number
}

export const requests = describeRequests({
  /** Starts the heal that waits in the queue `id`. */
  ARMY_HEAL: request({ id }).reply<OrderQueue>(),
  ARMY_HEAL_LIST: request({ ids }).reply<{ queues: OrderQueue[] }>(),
  ORDER_QUEUE_SPEED_UP: request({ id, useGold: flag }).reply<OrderQueue>(),
  /** `type` is an `OrderQueueType`. */
  ORDER_QUEUE_ALL_DONE: request({ type: int }).reply<{ orderQueues: OrderQueue[] }>(),
  /** With `useGold`, missing items are paid at the gold shop's price. */
  ORDER_QUEUE_ADD: request({ type: int, useGold: flag }).reply<{ orderQueues: OrderQueue[] }>(),
})

declare module './index' {
  interface Requests extends Described<typeof requests> {}
}
