import type { OrderQueueType } from '@/core/const/orderQueues'
import { type Described, describeRequests, flag, type Id, id, ids, int, request } from './core'

/** A place for timed jobs, and the job that it has. Times are server seconds. */
export interface OrderQueue {
  id: Id
  type: OrderQueueType
  /** 1 while the job runs. */
  state: number
  startTime: number
  endTime: number
  /** In seconds; -1 when the work is done. */
  durationTime?: number
  /** The unit in a ward of the hospital; "0" for none. */
  orderId?: Id
  /** The equipment that an upgrade makes, and its slot. */
  itemId?: number
  param?: { armyType: number; pos: number }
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
  interface Pushes {
    ORDER_QUEUE_INFO: OrderQueue
    ORDER_QUEUES_BATCH_INFO: { orderQueues?: OrderQueue[] }
  }
  interface LoginReply {
    orderQueues: OrderQueue[]
  }
}
