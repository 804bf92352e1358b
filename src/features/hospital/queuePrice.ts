import { OrderQueueType } from '@/core/const/orderQueues'
import { setting } from '@/core/table'
import { GameTools } from '@/core/tools'
import { DATA } from '@/data'

/** The research that grants queues. */
const MORE_QUEUES = 329000
/** Settings: the queues that everyone has, and the prices of more as "item|count,item|count". */
const [FREE_QUEUES, PRICES] = [5049, 5050]

/** Queues granted by research don't count. Negative while the server has not sent all that the player is due. */
export function boughtHospitalQueues(): number {
  const { UserData } = DATA
  const free = setting(FREE_QUEUES)
  const researched = Number(UserData.getScienceByGroupId(MORE_QUEUES)?.Data?.para ?? 0)
  return UserData.getOrderQueuesByType(OrderQueueType.Hospital).length - free - researched
}

/** Null when no further queue is sold. */
export function nextHospitalQueuePrice(): { itemId: number; count: number } | null {
  const price = GameTools.getDataConfigData(PRICES).split(',')[boughtHospitalQueues()]
  if (!price) return null
  const [itemId = 0, count = 0] = price.split('|').map(Number)
  return { itemId, count }
}
