import { DATA } from '@/data'
import { handle } from '../dispatch'
import { ResponseId } from '../ids'

handle(ResponseId.PUSH_TimeDowns, ({ timeDowns }) => DATA.UserData.UpdateTimeDowns(timeDowns))
handle(ResponseId.ORDER_QUEUE_INFO, queue => DATA.UserData.UpdateOrderQueue(queue))
handle(ResponseId.ORDER_QUEUES_BATCH_INFO, ({ orderQueues }) => DATA.UserData.UpdateOrderQueues(orderQueues))
handle(ResponseId.ARMY_EQUIP_INFO_PUSH, slot => DATA.UserData.UpdateArmyEquip(slot))
