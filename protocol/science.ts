import type { EquipRecord } from '@/data/progress/Equipment'
import type { OrderQueue } from '@/data/progress/OrderQueues'
import type { TimeDown } from '@/data/progress/TimeDowns'

declare module './index' {
  interface Pushes {
    PUSH_TimeDowns: { timeDowns?: TimeDown[] }
    ORDER_QUEUE_INFO: OrderQueue
    ORDER_QUEUES_BATCH_INFO: { orderQueues?: OrderQueue[] }
    ARMY_EQUIP_INFO_PUSH: EquipRecord
  }
}
