import type { Params, Payload, Sendable } from '#/protocol'
import { host } from '@/engine'
import { TimerWrap } from '@/framework/component'
import { NO_ANSWER, Reply } from '../dispatch'
import type { RequestId } from '../ids'
import { NET } from './NetMgr'

/** Milliseconds. A tap that follows so soon belongs to a double tap, which needs no words. */
const DOUBLE_TAP = 500

/** When each request was sent that any view waits for, by its id and key. */
const onTheirWay = new Map<string, number>()
/** Parameters that say how many. Who orders three and then four, since nothing has come, wants only one of both. */
const AMOUNTS = ['amount', 'convertNum', 'count', 'num']

interface Waiting {
  /** When it was sent. */
  readonly since: number
  /** Whether its answer still reaches the view that has asked. */
  readonly isAwaited: () => boolean
}

const withoutAmount = (params: object) =>
  Object.fromEntries(Object.entries(params).filter(([name]) => !AMOUNTS.includes(name)))

/**
 * Sends a request once, however often the player taps: while it is on its way, the same request is held back, whatever
 * its amount, and the player is told. That also holds for a view that has been closed and opened again, as
 * people do when the line is lost and nothing happens. Other requests don't wait for it.
 */
export class SingleRequest {
  private readonly waiting = new Map<string, Waiting>()

  get isWaiting(): boolean {
    return this.waiting.size > 0
  }

  /**
   * A tap that is held back gets `cb` without an answer, so that no view waits for ever. Only if the first tap's answer still
   * reaches the same view (`isAwaited`), that serves both.
   */
  send<Id extends RequestId>(
    id: Sendable<Id>,
    params: Params<Id>,
    cb?: (reply: Reply<Payload<Id>>) => void,
    key: unknown = [id, withoutAmount(params)],
    isAwaited = () => false,
  ): void {
    const name = JSON.stringify([id, key])
    const sentHere = this.waiting.get(JSON.stringify(key))
    if (isHeldBack(sentHere?.since ?? onTheirWay.get(name))) {
      if (cb && !sentHere?.isAwaited()) TimerWrap.setTimeout(() => cb(new Reply(NO_ANSWER)))
      return
    }
    this.lock(key, isAwaited, ended => {
      onTheirWay.set(name, host().now())
      NET.send<Id>(id, params, reply => {
        onTheirWay.delete(name)
        ended()
        cb?.(reply)
      })
    })
  }

  /**
   * The same for a request that somebody else sends. He must call `ended` however it ends. `key` is plain data that
   * tells it from others that may go out at the same time: the id of what a row shows, the kind of the reward.
   */
  through(send: (ended: () => void) => void, key: unknown = null): void {
    if (!this.holdsBack(key)) this.lock(key, () => false, send)
  }

  /** True while the request of that key is on its way; then the player has been told. */
  holdsBack(key: unknown): boolean {
    return isHeldBack(this.waiting.get(JSON.stringify(key))?.since)
  }

  /** The same for any request: for a button that has to wait for all of them. */
  holdsBackAll(): boolean {
    return isHeldBack([...this.waiting.values()].at(-1)?.since)
  }

  private lock(key: unknown, isAwaited: () => boolean, send: (ended: () => void) => void) {
    const name = JSON.stringify(key)
    this.waiting.set(name, { since: host().now(), isAwaited })
    send(() => this.waiting.delete(name))
  }
}

function isHeldBack(since: number | undefined): boolean {
  if (since === undefined) return false
  if (host().now() - since > DOUBLE_TAP) NET.tellHeldBack()
  return true
}
