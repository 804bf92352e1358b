import { CHANGED, must, Refusal, StatusRefusal } from './refusals'
import { midnightOf } from './time'

/** The second up to which the sender of the running request knew the state. */
let known = Number.POSITIVE_INFINITY

/** Answers a request that was made on this state. One from a lost line was made on what the player saw before. */
export function knowing<T>(until: number, answer: () => T): T {
  const before = known
  known = until
  try {
    return answer()
  } catch (thrown) {
    // The reason would speak of a day that he hasn't seen: what he had reached has come by mail since.
    const isOfNewDay = thrown instanceof Refusal && !(thrown instanceof StatusRefusal) && until < midnightOf()
    throw isOfNewDay ? new Refusal(CHANGED) : thrown
  } finally {
    known = before
  }
}

/** False for what has come about since the player saw the state on which his request rests. */
export const hasSeen = (since: number): boolean => since <= known

/**
 * Refuses what rests on something newer than the player has seen: a price that has risen while his line was lost, a
 * mine that somebody has taken. `since` is the second of that change.
 */
export function mustHaveSeen(since: number): void {
  must(hasSeen(since), CHANGED)
}
