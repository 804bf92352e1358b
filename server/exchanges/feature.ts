/*
 * Lets alliance members post a swap of one item for another, help with it or cancel it, and has
 * ready-made neighbours take part. The answers check a request and leave the changes to post,
 * fulfil and withdraw, which share the alliance's list of exchanges. After a member's post, a
 * timer lets a neighbour fulfil it if it is still open.
 */
import type { Exchange } from '#/protocol/exchanges'
import { ORE_EXCHANGE } from '@/data/alliance'
import { dayOf } from '@/engine'
import { type Alliance, allianceOf } from '../alliance/Alliance'
import { neighboursIn } from '../alliance/readyMade'
import { ownAlliance } from '../alliance/rights'
import type { Answers, Feature } from '../core/Feature'
import { must, Refusal } from '../core/refusals'
import { mustHaveSeen } from '../core/sight'
import { at, midnightOf, seconds, today } from '../core/time'
import { ORES } from '../mining/runs'
import { lifeOf } from '../world/age'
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
    // The exchange is looked up again, as it may have ended meanwhile. If one posted at 1000 is
    // withdrawn and another posted at 1030, the timer at 1090 finds 1030 instead of 1000 and does
    // nothing; the second has its own timer at 1120.
    const [exchange, helpers] = [openExchange(alliance, Number(uid), type), neighboursIn(alliance)]
    // The time picks the helper: 1000 with three helpers gives index 1. With none, the remainder
    // is NaN, helper is undefined and the request stays open.
    const helper = helpers[requestTime % helpers.length]
    if (helper && exchange?.requestTime === requestTime) fulfil(alliance, exchange, helper)
  })
}

/** One of the ready-made members looks for another ore each day. */
function offerOre(alliance: Alliance) {
  const asker = neighboursIn(alliance).at(-1)
  // An open offer made since midnight stays; an older one, or none, which counts as 0, leads to a
  // new post.
  if (!asker || (openExchange(alliance, asker.uid, ORE_EXCHANGE)?.requestTime ?? 0) >= midnightOf()) return
  removeAllOf(alliance, asker)
  const day = today() - dayOf(1000 * lifeOf(alliance.server).began)
  // With four ores, day 0 offers index 3 for index 0, and day 1 offers 0 for 1. Adding the length
  // before subtracting 1 keeps the index from being negative on day 0.
  const ore = (nth: number) => [{ itemId: ORES[nth % ORES.length]!, itemCount: 1 }]
  // The rarest for the commonest, and on the other days one for the next rarer.
  post(alliance, asker, { type: ORE_EXCHANGE, items: ore(day + ORES.length - 1), goalItems: ore(day) })
}

const answers = {
  GetAllianceExchangesByTypeHandlerNew({ player }) {
    const { alliance } = allianceOf(player)
    return { allianceExchanges: alliance ? exchangesOf(alliance) : [] }
  },
  RequestAllianceExchangeHandler({ player, params: { type, items, goalItems }, server }) {
    const alliance = ownAlliance(player)
    // A type that no feature offers gives an empty list, so the checks below refuse it.
    const goods = server.features.flatMap(feature => feature.exchangeGoods?.[type] ?? [])
    for (const side of [items, goalItems])
      must(side.length === 1 && side[0]!.itemCount === 1 && goods.includes(side[0]!.itemId))
    must(items[0]!.itemId !== goalItems[0]!.itemId)
    // This is checked before post, which takes the offered item out of the bag. Lookups by uid and
    // type also count on there being at most one open exchange.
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
    furnish: offerOre,
    lived: offerOre,
  },
} satisfies Feature
