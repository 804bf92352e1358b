import { EventId, MvcMsgs, PayMsgs } from '@/core/const'
import { GameTools } from '@/core/tools'
import { EVENT } from '@/framework/events'
import { findService } from '@/framework/service'
import { handle, handleAny } from '../dispatch'
import { ResponseId } from '../ids'

handle(ResponseId.PUSH_EXCHANGE, catalogue => {
  findService('exchange')?.serverExchangeListPush(catalogue)
  MvcMsgs.send(MvcMsgs.Names.MVC_EXCHANGE_LIST_UPDATE)
  EVENT.emit(EventId.Exchange_Update)
})

/** The confirmation tells in its own `result` how the payment ended, whatever the status of its frame. */
handleAny(ResponseId.PUSH_PAY_TO_SERVER, ({ text }) => {
  const confirmation = GameTools.JSON_PARSE(text)
  if (!confirmation || typeof confirmation !== 'object') return
  globalThis.qnwx?.LOGD?.('PayToServerResponse Handler ', 'PayToServerPush')
  PayMsgs.send(PayMsgs.Names.PayToServerPush, confirmation)
})
