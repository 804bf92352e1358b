import { count, type Described, describeRequests, type Id, id, int, request, z } from './core'
import type { ItemAmount } from './rewards'

/** 0 for ores; activities use 1 and 2. A member has at most one open request of each type. */
const type = int.min(0)
const amounts = z.array(z.object({ itemId: id, itemCount: count })).max(10)

/** What a member offers for what, as the server sends it. `uid` and `requestTime` identify it. */
export interface Exchange {
  uid: Id
  /** In server seconds. */
  requestTime: number
  state: number
  type: number
  /** The items that the requester gives, and those wanted in return. */
  items?: ItemAmount[]
  goalItems?: ItemAmount[]
  /** The requester's profile as a JSON text. */
  playerInfo?: string
  allianceTag?: string
  worldId?: number
  level?: number
}

export const requests = describeRequests({
  GetAllianceExchangesByTypeHandlerNew: request().reply<{ allianceExchanges?: Exchange[] }>(),
  RequestAllianceExchangeHandler: request({ type, items: amounts, goalItems: amounts }).reply<Exchange>(),
  HelpAllianceExchangeHandler: request({ requestUid: id, type }).reply<Exchange>(),
  CancelAllianceExchangeHandler: request({ type }).reply<Exchange>(),
})

declare module './index' {
  interface Requests extends Described<typeof requests> {}
  interface Pushes {
    ALLIANCE_EXCHANGE_ADD: Exchange
    ALLIANCE_EXCHANGE_CANCELED: Exchange
    ALLIANCE_EXCHANGE_REMOVE: { uid?: Id }
    ALLIANCE_EXCHANGE_HELPED: { allianceExchange?: Exchange; helperName: string }
  }
}
