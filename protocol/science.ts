import type { EquipRecord } from '@/data/progress/Equipment'
import type { OrderQueue } from '@/data/progress/OrderQueues'
import type { ScienceRecord } from '@/data/progress/Sciences'
import type { TimeDown } from '@/data/progress/TimeDowns'
import { type Described, describeRequests, id, int, request } from './core'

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
