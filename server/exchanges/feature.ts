import { ITEM } from '#/content/tables/goods/ids'
import type { Exchange } from '#/protocol/exchanges'
import { ORE_EXCHANGE } from '@/data/alliance'
import { type Alliance, allianceOf } from '../alliance/Alliance'
import { neighboursIn } from '../alliance/readyMade'
import { ownAlliance } from '../alliance/rights'
import type { Answers, Feature } from '../core/Feature'
import { must, Refusal } from '../core/refusals'
import { mustHaveSeen } from '../core/sight'
import { at, seconds } from '../core/time'
import { exchangesOf, fulfil, openExchange, post, removeAllOf, withdraw } from './exchanges'

/** Seconds after which a neighbour in the alliance fulfils a request that is still open. */
const NEIGHBOUR_DELAY = 90

function stillOpen(alliance: Alliance, uid: number, type: number): Exchange {
  const exchange = openExchange(alliance, uid, type)
  if (!exchange) throw new Refusal('exchange_ended')
  return exchange
}

function askNeighbours(alliance: Alliance, { uid, type, requestTime }: Exchange) {
  at(seconds() + NEIGHBOUR_DELAY, () => {
    const [exchange, helpers] = [openExchange(alliance, Number(uid), type), neighboursIn(alliance)]
    const helper = helpers[requestTime % helpers.length]
    if (helper && exchange?.requestTime === requestTime) fulfil(alliance, exchange, helper)
  })
}

const answers = {
  GetAllianceExchangesByTypeHandlerNew({ player }) {
    const { alliance } = allianceOf(player)
    return { allianceExchanges: alliance ? exchangesOf(alliance) : [] }
  },
  RequestAllianceExchangeHandler({ player, params: { type, items, goalItems }, server }) {
    const alliance = ownAlliance(player)
    const goods = server.features.flatMap(feature => feature.exchangeGoods?.[type] ?? [])
    for (const side of [items, goalItems])
      must(side.length === 1 && side[0]!.itemCount === 1 && goods.includes(side[0]!.itemId))
    must(items[0]!.itemId !== goalItems[0]!.itemId)
    if (openExchange(alliance, player.uid, type)) throw new Refusal('exchange_one_at_a_time')
    const exchange = post(alliance, player, { type, items, goalItems })
    askNeighbours(alliance, exchange)
    return exchange
  },
  HelpAllianceExchangeHandler({ player, params: { requestUid, type } }) {
    const alliance = ownAlliance(player)
    must(requestUid !== player.uid)
    const exchange = stillOpen(alliance, requestUid, type)
    mustHaveSeen(exchange.requestTime)
    fulfil(alliance, exchange, player)
    return exchange
  },
  CancelAllianceExchangeHandler({ player, params }) {
    const alliance = ownAlliance(player)
    const exchange = stillOpen(alliance, player.uid, params.type)
    withdraw(alliance, exchange, player)
    return exchange
  },
} satisfies Answers

export default {
  answers,
  alliance: {
    left: removeAllOf,
    furnish(alliance) {
      const asker = neighboursIn(alliance).at(-1)
      const ore = (kind: number) => [{ itemId: ITEM.ore + kind, itemCount: 1 }]
      if (asker) post(alliance, asker, { type: ORE_EXCHANGE, items: ore(3), goalItems: ore(0) })
    },
  },
} satisfies Feature
