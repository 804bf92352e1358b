import type { Payload, RequestId, ResponseId } from '../ids'
import type { Reply } from './Reply'

type Handler = (reply: Reply<any>) => void

const handlers = new Map<number, Handler>()

/**
 * Says what a push does to the client, or a reply that nobody waits for:
 *
 *     handle(ResponseId.PUSH_ENERGY, energy => DATA.UserData.UpdateEnergy(energy))
 *
 * It runs when an object has come with status 0.
 */
export function handle<Id extends ResponseId | RequestId>(id: Id, use: (data: Payload<Id>) => void): void {
  handleAny(id, ({ data }) => data && use(data as Payload<Id>))
}

/** The same for the few that also use a refusal, or a payload that is a plain text. */
export function handleAny<Id extends ResponseId | RequestId>(
  id: Id,
  use: (reply: Reply<Payload<Id>>) => void,
): void {
  handlers.set(id, use)
}

export const handlerOf = (id: number) => handlers.get(id)
