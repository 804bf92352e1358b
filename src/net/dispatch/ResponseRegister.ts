import type { Payload, Receivable } from '#/protocol'
import type { RequestId, ResponseId } from '../ids'
import type { Reply } from './Reply'

type Handler = (reply: Reply<any>) => void

const handlers = new Map<number, Handler>()

/**
 * Says what a push does to the client, or a reply that nobody waits for:
 *
 *     handle(ResponseId.PUSH_ENERGY, energy => DATA.UserData.UpdateEnergy(energy))
 *
 * It runs when an object has come with status 0. An id has one handler; a second one throws.
 */
export function handle<Id extends ResponseId | RequestId>(
  id: Receivable<Id>,
  use: (data: Payload<Id>) => void,
): void {
  handleAny<Id>(id, ({ data }) => data && use(data))
}

/** Like `handle`, for handlers that also need refusals or plain-text payloads. */
export function handleAny<Id extends ResponseId | RequestId>(
  id: Receivable<Id>,
  use: (reply: Reply<Payload<Id>>) => void,
): void {
  if (handlers.has(id as Id))
    throw new Error(`Message ${id} has a handler already: extend that one in src/net/pushes/`)
  handlers.set(id as Id, use)
}

export const handlerOf = (id: number) => handlers.get(id)
