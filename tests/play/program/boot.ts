import { DATA } from '@/data'
import { FMessageConnectionAbstract } from '@/framework/messages'
import { handle, NET, NetReciver, RequestId, ResponseId } from '@/net'
import '@/net/pushes'

/** The least that makes a client: it connects, logs in and stays. */
class SmallClient extends FMessageConnectionAbstract {
  constructor(private readonly account: string) {
    super()
  }

  onFMessage_GOTO_CONNECT() {
    NET.connect('ws://game.local/websocket')
    return true
  }

  onFMessage_START_LOGIN() {
    NET.send(RequestId.LOGIN, { token: this.account })
    return true
  }
}

export function boot(account: string): void {
  NetReciver.getInstance().Init()
  handle(ResponseId.LOGIN, reply => {
    DATA.UpdateServerTime(reply.serverTime)
    NET.startHeartbeat()
    DATA.UserData.UpdateData(reply)
  })
  const client = new SmallClient(account)
  client.connect()
  client.onFMessage_GOTO_CONNECT()
}

export const isPlaying = () => DATA.UserData.UID > 0
