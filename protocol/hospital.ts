import type { OrderQueue } from '@/data/progress/OrderQueues'
import { type Described, describeRequests, flag, id, ids, int, request } from './core'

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
