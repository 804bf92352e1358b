import type { Params, Payload, Sendable } from '#/protocol'
import { MsgIdSettings, type RequestId } from '../ids'
import { NET } from './NetMgr'

/**
 * Asks for something, or for nothing. It must call `ended` in every case, and before it stores the reply: if storing
 * fails, the views would wait for ever.
 */
type Fetch = (ended: () => void) => void

const fetches: Fetch[] = []
/** Counts the rounds, so that one which a new login has overtaken ends silently. */
let round = 0

/**
 * Names a part of the player's state that the login reply leaves out, in the `feature.ts` of its owner:
 *
 *     fetchAfterLogin(RequestId.GET_AIRDROP_INFO, () => ({}), data => DATA.UserData.UpdateAirDropData(data))
 *
 * It is asked for after every login, also after a lost connection, unless `params` gives null. A reply that has a
 * handler needs no `store`.
 */
export function fetchAfterLogin<Id extends RequestId>(
  id: Sendable<Id>,
  params: () => Params<Id> | null,
  store?: (data: Payload<Id>) => void,
): void {
  if (!MsgIdSettings.isFetch(id as Id)) throw new Error(`Request ${id} is no fetch: see MsgIdSettings`)
  callAfterLogin(ended => {
    const asked = params()
    if (!asked) return ended()
    NET.send<Id>(id, asked, ({ data }) => {
      ended()
      if (data) store?.(data)
    })
  })
}

/** The same for a service that sends its request itself. */
export const callAfterLogin = (fetch: Fetch): void => void fetches.push(fetch)

/** Asks for all of it. `done` runs when every request has failed, or has been answered and its reply stored. */
export function fetchAll(done: () => void): void {
  const own = ++round
  let left = fetches.length
  for (const fetch of fetches)
    fetch(() =>
      queueMicrotask(() => {
        if (--left === 0 && own === round) done()
      }),
    )
}
