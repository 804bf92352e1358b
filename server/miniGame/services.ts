/*
 * Joins the service tables into one, keyed by path, and turns a matching request into a function
 * from body to JSON text. The caller reads the body first; the service runs only when that
 * function is called, inside allOrNothing.
 */
import { TOP_UP_PATH } from '@/platform/mini/standIn/protocol'
import { playingAs } from '../account/accounts'
import type { GameServer } from '../core/GameServer'
import { allOrNothing } from '../core/transaction'
import { logServices } from './publisher/logs'
import { fundOrder, orderServices } from './publisher/orders'
import { shareServices } from './publisher/shareManager'
import { userServices } from './publisher/users'
import type { WebServices } from './WebService'
import { topUp } from './wallet'

const MOST_COINS = 100_000

const SERVICES: WebServices = {
  ...userServices,
  ...orderServices,
  ...shareServices,
  ...logServices,
  [TOP_UP_PATH]({ server, fields: { account = '', id, coins } }) {
    const [player, amount] = [playingAs(server, account), Number(coins)]
    const isValid = Number.isInteger(amount) && amount > 0 && amount <= MOST_COINS
    // The order matters: topUp is false for an id that is booked already, so a repeated request
    // funds no second order.
    if (player && id && isValid && topUp(player, id, amount)) fundOrder(player, amount)
    return {}
  },
}

/** The HTTP services of the mini-game platform and the publisher: how to answer an address, if it is theirs. */
export function miniGameService(server: GameServer, url: URL): ((body?: string) => string) | undefined {
  if (!Object.hasOwn(SERVICES, url.pathname)) return undefined
  return (body = '') => {
    // Form fields come last and win: `?id=1` with the body `id=2` gives "2".
    const fields = Object.fromEntries([...url.searchParams, ...new URLSearchParams(body)])
    return JSON.stringify(
      allOrNothing(() => SERVICES[url.pathname]!({ server, fields, body, origin: url.origin })),
    )
  }
}
