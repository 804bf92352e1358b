import { PayMsgs } from '@/core/const'
import { handle } from '../dispatch'
import { ResponseId } from '../ids'

handle(ResponseId.PUSH_PAY_TO_SERVER, confirmation => {
  globalThis.qnwx?.LOGD?.('PayToServerResponse Handler ', 'PayToServerPush')
  PayMsgs.send(PayMsgs.Names.PayToServerPush, confirmation)
})
