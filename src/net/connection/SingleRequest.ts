import type { Params, Payload, Sendable } from '#/protocol'
import { host } from '@/engine'
import type { Reply } from '../dispatch'
import type { RequestId } from '../ids'
import { tellHeldBack } from './announce'
import { NET } from './NetMgr'

/** Milliseconds. A tap that follows so soon belongs to a double tap, which needs no words. */
const DOUBLE_TAP = 500

/**
 * Sends a request once, however often the player taps: while it is on its way, the same request with the same
 * parameters is held back, and the player is told. Other requests don't wait for it.
 */
export class SingleRequest {
  /** When each waiting request was sent. */
  private readonly waiting = new Map<unknown, number>()

  get isWaiting(): boolean {
    return this.waiting.size > 0
  }

  send<Id extends RequestId>(
    id: Sendable<Id>,
    params: Params<Id>,
    cb?: (reply: Reply<Payload<Id>>) => void,
  ): void {
    this.through(
      ended =>
        NET.send<Id>(id, params, reply => {
          ended()
          cb?.(reply)
        }),
      JSON.stringify([id, params]),
    )
  }

  /**
   * The same for a request that somebody else sends. He must call `ended` however it ends. `key` tells it from others
   * that may go out at the same time.
   */
  through(send: (ended: () => void) => void, key: unknown = null): void {
    if (this.holdsBack(key)) return
    this.waiting.set(key, host().now())
    send(() => this.waiting.delete(key))
  }

  /** True while the request of that key is on its way; then the player has been told. */
  holdsBack(key: unknown): boolean {
    const since = this.waiting.get(key)
    if (since === undefined) return false
    if (host().now() - since > DOUBLE_TAP) tellHeldBack()
    return true
  }
}
