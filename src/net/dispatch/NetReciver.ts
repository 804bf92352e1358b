import { ErrorInfo, ErrorUtils } from '@/framework/errors'
import { EVENT, type EventValues } from '@/framework/events'
import { serviceInUse } from '@/framework/service'
import { MsgIdSettings } from '../ids'
import { NET_MESSAGE } from './NetStatus'
import { handlerOf } from './ResponseRegister'

/** Hands every frame to the handler of its id. */
export class NetReciver {
  private static inst: NetReciver | undefined

  static getInstance(): NetReciver {
    return (this.inst ??= new NetReciver())
  }

  /** Begins to listen; a second time changes nothing. */
  Init(): void {
    EVENT.on(NET_MESSAGE, this.onNetMessage, this)
  }

  /** A handler that throws is reported and does not affect other listeners. */
  private onNetMessage(...[frame, reply]: EventValues['NET_MESSAGE']): void {
    if (!reply) return
    try {
      handlerOf(Number(frame.c))?.(reply)
      if (MsgIdSettings.isFarReaching(Number(frame.c))) serviceInUse('ui')?.renewSoon()
    } catch (error) {
      // The payload is left out of the report, since it may hold the player's data.
      const customInfo = `id ${frame.c} status ${reply.status}`
      const funcName = 'ResponseHandle::Handle '
      ErrorUtils.errorMessage(new ErrorInfo({ errMsgInfo: error, funcName, customInfo }))
    }
  }
}
