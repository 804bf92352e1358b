/*
 * Reads the hospital's queues from the player's data and sends the requests that change them. The
 * public methods of `HealOrders` all go through `send`, which stores the queues from the reply
 * before it shows a tip and runs `done`. The functions above the class derive a queue's condition
 * from its stored fields and the server time, so they need no request.
 */
import type { Params, Payload, Sendable } from '#/protocol'
import type { Id } from '#/protocol/core'
import type { OrderQueue } from '#/protocol/hospital'
import { OrderQueueType } from '@/core/const/orderQueues'
import { DATA } from '@/data'
import { RequestId, SingleRequest } from '@/net'
import { tip } from '@/ui'

const type = OrderQueueType.Hospital

export const healQueues = (): OrderQueue[] => DATA.UserData.getOrderQueuesByType(type)
/**
 * An order ID of 0, as a number or as text, marks an empty queue.
 */
export const holdsUnit = (queue: OrderQueue): boolean => String(queue.orderId) !== '0'
export const isWaiting = (queue: OrderQueue): boolean => holdsUnit(queue) && !queue.state

/** Seconds; 0 for a queue that isn't healing, or whose end has passed. */
export const healTimeLeft = (queue?: OrderQueue): number =>
  queue?.state ? Math.max(0, queue.endTime - DATA.ServerTime) : 0

/** 0 to 1. */
export const healProgress = (queue: OrderQueue): number =>
  1 - Math.min(1, healTimeLeft(queue) / Math.max(1, queue.endTime - queue.startTime))

/** A view's requests about heal queues, one at a time. `done` runs after a success. */
export class HealOrders {
  private readonly request = new SingleRequest()

  start(id: Id): void {
    this.send(RequestId.ARMY_HEAL, { id }, queue => [queue], '110036')
  }

  /**
   * Sends nothing when no unit is waiting.
   */
  startAll(): void {
    const ids = healQueues()
      .filter(isWaiting)
      .map(({ id }) => id)
    if (ids.length > 0) this.send(RequestId.ARMY_HEAL_LIST, { ids }, ({ queues }) => queues, '110032')
  }

  finish(id: Id, done?: () => void): void {
    this.send(RequestId.ORDER_QUEUE_SPEED_UP, { id, useGold: 1 }, queue => [queue], '110020', done)
  }

  /**
   * Names the queue type instead of single IDs, unlike `finish`.
   */
  finishAll(done?: () => void): void {
    this.send(RequestId.ORDER_QUEUE_ALL_DONE, { type }, ({ orderQueues }) => orderQueues, '110020', done)
  }

  add(useGold: boolean, done: () => void): void {
    const params = { type, useGold: Number(useGold) }
    this.send(RequestId.ORDER_QUEUE_ADD, params, ({ orderQueues }) => orderQueues, '', done)
  }

  /**
   * Replies differ in shape: one queue, or a list under `queues` or `orderQueues`. `queuesIn`
   * brings them to one form.
   */
  private send<Request extends RequestId>(
    request: Sendable<Request>,
    params: Params<Request>,
    queuesIn: (data: Payload<Request>) => OrderQueue[] | undefined,
    tipId: string,
    done?: () => void,
  ) {
    this.request.send<Request>(request, params, ({ data }) => {
      // Without data the stored queues stay as they are, and neither the tip nor `done` follows.
      if (!data) return
      DATA.UserData.UpdateOrderQueues(queuesIn(data))
      if (tipId) tip(tipId)
      done?.()
    })
  }
}
