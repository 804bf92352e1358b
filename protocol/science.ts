import { type Described, describeRequests, type Id, id, int, request } from './core'
import type { EquipRecord } from './equipment'
import type { OrderQueue } from './hospital'

export interface ScienceRecord {
  group: Id
  scienceId: Id
}

/** A countdown of the server. */
export interface TimeDown {
  /** Server seconds. */
  finishTime: number
}

export const requests = describeRequests({
  /** `gold` is what the player agrees to pay for missing items. */
  Science_LevelUp: request({ scienceId: id, gold: int }).reply<{ science: ScienceRecord }>(),
})

declare module './index' {
  interface Requests extends Described<typeof requests> {}
  interface Pushes {
    PUSH_TimeDowns: { timeDowns?: TimeDown[] }
    ORDER_QUEUE_INFO: OrderQueue
    ORDER_QUEUES_BATCH_INFO: { orderQueues?: OrderQueue[] }
    ARMY_EQUIP_INFO_PUSH: EquipRecord
  }
  interface LoginReply {
    sciences: ScienceRecord[]
    orderQueues: OrderQueue[]
    timeDowns?: TimeDown[]
  }
}
