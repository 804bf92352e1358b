import type { Params, Payload, Sendable } from '#/protocol'
import type { Reply } from '../dispatch'
import type { RequestId } from '../ids'
import { NET } from './NetMgr'

/** Sends one request at a time, and ignores others until it has ended: a double tap spends only once. */
export class SingleRequest {
  private waiting = false

  get isWaiting(): boolean {
    return this.waiting
  }

  send<Id extends RequestId>(
    id: Sendable<Id>,
    params: Params<Id>,
    cb?: (reply: Reply<Payload<Id>>) => void,
  ): void {
    this.through(ended =>
      NET.send<Id>(id, params, reply => {
        ended()
        cb?.(reply)
      }),
    )
  }

  /** The same for a request that somebody else sends. He must call `ended` however it ends. */
  through(send: (ended: () => void) => void): void {
    if (this.waiting) return
    this.waiting = true
    send(() => (this.waiting = false))
  }
}
