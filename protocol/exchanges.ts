import type { Exchange } from '@/data/alliance'
import { type Described, describeRequests, type Id, request } from './core'

export const requests = describeRequests({
  GetAllianceExchangesByTypeHandlerNew: request().reply<{ allianceExchanges?: Exchange[] }>(),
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
