/*
 * Forwards the pushed everyday reward counters unchanged as a subpackage message and stores
 * nothing.
 */
import { SubPackMsgs } from '@/core/const'
import { handle } from '../dispatch'
import { ResponseId } from '../ids'

handle(ResponseId.EVERYDAYREWARD_UPDATE_PUSH, counters =>
  SubPackMsgs.send(SubPackMsgs.Names.SUBPACK_ACTIVITY_EVERYDAY_UPDATE, counters),
)
