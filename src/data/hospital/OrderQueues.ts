/*
 * Holds the order queues, one entry per id, and emits an event for each one stored. The login list
 * and later pushes share the same replace-or-append step.
 */
import type { Id } from '#/protocol/core'
import type { OrderQueue } from '#/protocol/hospital'
import { EventId } from '@/core/const'
import { OrderQueueType } from '@/core/const/orderQueues'
import { EVENT } from '@/framework/events'
import { findService } from '@/framework/service'
import { eachEntry, type LoginSteps, sameId } from '../store'

declare module '@/framework/events' {
  interface EventValues {
    UpdateOrderQueue: [queue: OrderQueue]
    HospitalOrderQueueAdd: [queue: OrderQueue]
  }
}

const DONE = -1

export class OrderQueues {
  /** Ordered by last change, the most recent last. */
  readonly OrderQueues: OrderQueue[] = []

  UpdateOrderQueues(list?: OrderQueue[] | null): void {
    eachEntry(list, 'updateOrderQueues::data', queue => this.keepQueue(queue))
  }

  /**
   * A queue seen for the first time returns early, so it starts no talk even if it arrives already
   * done.
   */
  UpdateOrderQueue(queue?: OrderQueue | null): void {
    if (!queue || !this.keepQueue(queue)) return
    if (queue.type === OrderQueueType.Equipment && queue.durationTime === DONE)
      findService('tutorial')?.pushNPCTalk('e_PeltoEventType_ScienceDone')
  }

  /** True when the queue was known. */
  private keepQueue(queue: OrderQueue): boolean {
    // With ids 1, 2, 3 held, an update of 1 leaves 2, 3, 1.
    const place = this.OrderQueues.findIndex(({ id }) => sameId(id, queue.id))
    if (place >= 0) this.OrderQueues.splice(place, 1)
    this.OrderQueues.push(queue)
    // Emitted after the array has changed, so listeners already find the new record in it.
    EVENT.emit(place >= 0 ? EventId.HospitalUpdateOrderQueue : EventId.HospitalOrderQueueAdd, queue)
    return place >= 0
  }

  getOrderQueuesByType(type: OrderQueueType): OrderQueue[] {
    return this.OrderQueues.filter(queue => queue.type === type)
  }

  getOrderQueuesById(id: Id): OrderQueue | undefined {
    return this.OrderQueues.find(queue => sameId(queue.id, id))
  }

  static readonly login: LoginSteps = {
    orderQueues: (user, list) => {
      // An empty list clears the queues, while a missing one keeps them.
      if (list) user.OrderQueues.length = 0
      user.UpdateOrderQueues(list)
    },
  }
}
