import { OrderQueueType } from '@/core/const/orderQueues'
import { SETTING } from '@/core/const/settings'
import { setting } from '@/core/table'
import { GameTools } from '@/core/tools'
import { DATA } from '@/data'

/** The research that grants queues. */
const MORE_QUEUES = 329000

/** Queues granted by research don't count. Negative while the server has not sent all that the player is due. */
export function boughtHospitalQueues(): number {
  const { UserData } = DATA
  const free = setting(SETTING.freeHospitalQueues)
  const researched = Number(UserData.getScienceByGroupId(MORE_QUEUES)?.Data?.para ?? 0)
  return UserData.getOrderQueuesByType(OrderQueueType.Hospital).length - free - researched
}

/** Null when no further queue is sold. */
export function nextHospitalQueuePrice(): { itemId: number; count: number } | null {
  const price = GameTools.getDataConfigData(SETTING.hospitalQueuePrices).split(',')[boughtHospitalQueues()]
  if (!price) return null
  const [itemId = 0, count = 0] = price.split('|').map(Number)
  return { itemId, count }
}
