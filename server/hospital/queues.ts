import type { OrderQueue } from '#/protocol/hospital'
import { OrderQueueType } from '@/core/const/orderQueues'
import { SETTING } from '@/core/const/settings'
import { slice } from '../core/Player'
import { setting } from '../core/settings'

export const FREE_WARDS: number = setting(SETTING.freeHospitalQueues)

const IDLE = { state: 0, startTime: 0, endTime: 0, durationTime: -1 }
/** A ward without a unit. */
export const EMPTY = { orderId: '0', ...IDLE }

/** The queues in which units are healed and equipment is upgraded. */
export const queuesOf = slice((): OrderQueue[] => [
  ...Array.from({ length: FREE_WARDS }, (_, i) => ({
    id: i + 1,
    type: OrderQueueType.Hospital,
    ...EMPTY,
  })),
  { id: FREE_WARDS + 1, type: OrderQueueType.Equipment, itemId: 0, ...IDLE },
])
