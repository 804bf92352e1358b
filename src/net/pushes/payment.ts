import { PayMsgs } from '@/core/const'
import { GameTools } from '@/core/tools'
import { handleAny } from '../dispatch'
import { ResponseId } from '../ids'

/** The confirmation tells in its own `result` how the payment ended, whatever the status of its frame. */
handleAny(ResponseId.PUSH_PAY_TO_SERVER, ({ text }) => {
  const confirmation = GameTools.JSON_PARSE(text)
  if (!confirmation || typeof confirmation !== 'object') return
  globalThis.qnwx?.LOGD?.('PayToServerResponse Handler ', 'PayToServerPush')
  PayMsgs.send(PayMsgs.Names.PayToServerPush, confirmation)
})
