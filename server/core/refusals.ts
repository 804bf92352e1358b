/** A refusal that the player reads: a text id and its arguments. */
export class Refusal extends Error {
  readonly status: number = 3
  constructor(textId: string, ...values: (string | number)[]) {
    super([textId, ...values].join('|'))
  }
}

/** The status for a request that a sound client doesn't make. */
export const IMPOSSIBLE = 1

/** A refusal that only the request's sender understands. */
export class StatusRefusal extends Refusal {
  constructor(
    override readonly status: number,
    payload = '',
  ) {
    super(payload)
  }
}

/** For what was possible until a moment ago: the view in which the player has tapped is older than the state. */
export const CHANGED = 'changed_meanwhile'

/** Refuses a request that a correct client would never send. One that it may send gets the words of a text. */
export function must(condition: unknown, textId?: string): asserts condition {
  if (condition) return
  throw textId ? new Refusal(textId) : new StatusRefusal(IMPOSSIBLE)
}
