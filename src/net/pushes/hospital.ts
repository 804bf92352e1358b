/*
 * Hands order queues to the user data, one at a time or as a batch.
 */
import { DATA } from '@/data'
import { handle } from '../dispatch'
import { ResponseId } from '../ids'

handle(ResponseId.ORDER_QUEUE_INFO, queue => DATA.UserData.UpdateOrderQueue(queue))
handle(ResponseId.ORDER_QUEUES_BATCH_INFO, ({ orderQueues }) => DATA.UserData.UpdateOrderQueues(orderQueues))
