import type { Exchange } from '#/protocol/exchanges'
import type { ItemAmount } from '#/protocol/rewards'
import { ExchangeState } from '@/data/alliance'
import { type Alliance, allianceSlice } from '../alliance/Alliance'
import { nameOf } from '../alliance/info'
import { spend } from '../bag/stock'
import type { Player } from '../core/Player'
import { seconds } from '../core/time'
import { progressOf } from '../player/progress'
import { give } from '../player/rewards'
import { profileOf } from '../profile/feature'
import { cityOf } from '../world/cities/City'
import { isNeighbour } from '../world/neighbours/neighbours'

declare module '../core/Feature' {
  interface Feature {
    /** The items that members may swap one for one, by the `type` of the exchange. */
    exchangeGoods?: Record<number, readonly number[]>
  }
}

/** Older exchanges that have ended are forgotten. */
const KEPT = 50

/** Oldest first. What an open exchange offers has left the requester's bag. */
export const exchangesOf = allianceSlice((): Exchange[] => [])

export const openExchange = (alliance: Alliance, uid: number, type: number): Exchange | undefined =>
  exchangesOf(alliance).find(one => one.uid === uid && one.type === type && one.state === ExchangeState.Open)

/** The neighbours have plenty of everything. */
function take(player: Player, items: ItemAmount[] = []) {
  if (!isNeighbour(player))
    for (const { itemId, itemCount } of items) spend(player, 'items', itemId, itemCount)
}

export function post(
  alliance: Alliance,
  player: Player,
  offer: Pick<Exchange, 'type' | 'items' | 'goalItems'>,
): Exchange {
  take(player, offer.items)
  const list = exchangesOf(alliance)
  const last = list.findLast(({ uid }) => uid === player.uid)
  const exchange: Exchange = {
    ...offer,
    uid: player.uid,
    // Clients tell a member's exchanges apart by this time.
    requestTime: Math.max(seconds(), (last?.requestTime ?? 0) + 1),
    state: ExchangeState.Open,
    playerInfo: JSON.stringify(profileOf(player)),
    allianceTag: alliance.basic.tag,
    worldId: cityOf(player).province,
    level: progressOf(player).level,
  }
  const oldest = list.findIndex(({ state }) => state !== ExchangeState.Open)
  if (list.length >= KEPT && oldest >= 0) list.splice(oldest, 1)
  list.push(exchange)
  alliance.push('ALLIANCE_EXCHANGE_ADD', exchange)
  return exchange
}

export function fulfil(alliance: Alliance, exchange: Exchange, helper: Player): void {
  take(helper, exchange.goalItems)
  give(helper, { items: exchange.items })
  give(alliance.server.playerOf(Number(exchange.uid))!, { items: exchange.goalItems })
  exchange.state = ExchangeState.Exchanged
  alliance.push('ALLIANCE_EXCHANGE_HELPED', { allianceExchange: exchange, helperName: nameOf(helper) })
}

export function withdraw(alliance: Alliance, exchange: Exchange, requester: Player): void {
  give(requester, { items: exchange.items })
  exchange.state = ExchangeState.Withdrawn
  alliance.push('ALLIANCE_EXCHANGE_CANCELED', exchange)
}

/** A member who leaves takes his exchanges along, and gets back what he still offered. */
export function removeAllOf(alliance: Alliance, player: Player): void {
  const list = exchangesOf(alliance)
  for (const exchange of list.filter(({ uid }) => uid === player.uid)) {
    if (exchange.state === ExchangeState.Open) give(player, { items: exchange.items })
    list.splice(list.indexOf(exchange), 1)
    alliance.push('ALLIANCE_EXCHANGE_REMOVE', { uid: player.uid })
  }
}
