import { MvcMsgs } from '@/core/const'
import { EVENT } from '@/framework/events'
import { service } from '@/framework/service'
import { RequestId } from '@/net/ids'
import { type LoginSteps, sameId, type UserData } from '../store'

declare module '@/framework/events' {
  interface EventValues {
    BEGIN_EXCHANGE: []
  }
}

/** What a member offers for what, as the server sends it. */
export type Exchange = Record<string, any>

const WITHDRAWN = 2
const { Names, send } = MvcMsgs

/** The trade in mined goods between members. */
export class Exchanges {
  allianceExchangesDatas: Exchange[] = []

  /** Loads them anew. */
  GetAllianceExchangesByTypeHandler(this: UserData, done?: (reply: Record<string, any>) => void): void {
    if (!this.Alliance.isInAlliance()) return
    service('net').send(RequestId.GetAllianceExchangesByTypeHandlerNew, {}, ({ data }) => {
      if (!data) return
      this.allianceExchangesDatas = data.allianceExchanges ?? []
      EVENT.emit('BEGIN_EXCHANGE')
      done?.(data)
    })
  }

  addExchange(exchange: Exchange): void {
    this.allianceExchangesDatas.push(exchange)
    send(Names.MVC_StrengthenItemExchangeAdd, exchange)
  }

  updateExchange(exchange: Exchange): void {
    const { uid, requestTime } = exchange
    const place = this.allianceExchangesDatas.findIndex(
      known => sameId(known.uid, uid) && sameId(known.requestTime, requestTime),
    )
    if (place < 0) return
    this.allianceExchangesDatas[place] = exchange
    send(Names.MVC_StrengthenItemExchangeUpdate, exchange)
  }

  /** The latest of that member. */
  removeExchange(uid: number | string): void {
    const place = this.allianceExchangesDatas.findLastIndex(known => sameId(known.uid, uid))
    const [exchange] = place < 0 ? [] : this.allianceExchangesDatas.splice(place, 1)
    if (exchange) send(Names.MVC_StrengthenItemExchangeUpdate, Object.assign(exchange, { state: WITHDRAWN }))
  }

  static readonly login: LoginSteps = {
    allianceExchanges: user => user.GetAllianceExchangesByTypeHandler(),
  }
}
