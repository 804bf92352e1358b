import type { Exchange } from '#/protocol/exchanges'
import { MvcMsgs } from '@/core/const'
import { EVENT } from '@/framework/events'
import { sameId, type UserData } from '../store'

declare module '@/framework/events' {
  interface EventValues {
    BEGIN_EXCHANGE: []
  }
}

export const ExchangeState = { Open: 0, Exchanged: 1, Withdrawn: 2 } as const
/** The `type` of an exchange: ores, pieces of the puzzle, or fragments of the festival. */
export const ORE_EXCHANGE = 0
export const PUZZLE_EXCHANGE = 1
export const FESTIVAL_EXCHANGE = 2

const { Names, send } = MvcMsgs

/** The trade in mined goods between members. */
export class Exchanges {
  allianceExchangesDatas: Exchange[] = []

  storeExchanges(list?: Exchange[] | null): void {
    const before = this.allianceExchangesDatas
    this.allianceExchangesDatas = list ?? []
    // Cards may still show what has ended while the line was lost.
    for (const shown of before.filter(({ state }) => state === ExchangeState.Open)) {
      const place = placeIn(this.allianceExchangesDatas, shown)
      if (place < 0) end(shown)
      else send(Names.MVC_StrengthenItemExchangeUpdate, this.allianceExchangesDatas[place]!)
    }
    EVENT.emit('BEGIN_EXCHANGE')
  }

  /** One that is stored already is replaced: the requester may get it both as a reply and as a push. */
  addExchange(exchange: Exchange): void {
    const list = this.allianceExchangesDatas
    if (placeIn(list, exchange) >= 0) return this.replaceExchange(exchange)
    list.push(exchange)
    send(Names.MVC_StrengthenItemExchangeAdd, exchange)
  }

  replaceExchange(exchange: Exchange): void {
    const place = placeIn(this.allianceExchangesDatas, exchange)
    if (place < 0) return
    // A late answer never reopens an exchange that has ended.
    const hasEnded = this.allianceExchangesDatas[place]!.state > ExchangeState.Open
    if (hasEnded && exchange.state === ExchangeState.Open) return
    this.allianceExchangesDatas[place] = exchange
    send(Names.MVC_StrengthenItemExchangeUpdate, exchange)
  }

  /** The player's own request of that type that nobody has fulfilled yet. */
  getOpenExchange(this: UserData, type: number): Exchange | undefined {
    return this.allianceExchangesDatas.find(
      one => sameId(one.uid, this.UID) && one.state === ExchangeState.Open && one.type === type,
    )
  }

  /** Removes that member's latest exchange. */
  removeExchange(uid: number | string): void {
    const place = this.allianceExchangesDatas.findLastIndex(known => sameId(known.uid, uid))
    const [exchange] = place < 0 ? [] : this.allianceExchangesDatas.splice(place, 1)
    if (exchange) end(exchange)
  }
}

/** Tells the cards of an exchange that is no longer in the list. */
function end(exchange: Exchange) {
  send(Names.MVC_StrengthenItemExchangeUpdate, Object.assign(exchange, { state: ExchangeState.Withdrawn }))
}

const placeIn = (list: Exchange[], { uid, requestTime }: Exchange) =>
  list.findIndex(known => sameId(known.uid, uid) && sameId(known.requestTime, requestTime))
