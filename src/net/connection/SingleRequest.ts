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

/**
 * A `SingleRequest` for each key, such as an item or an offer. Different keys don't wait for each other:
 *
 *     this.purchases.of(good.id).send(RequestId.GoldBuyItem, { shopId: good.id, amount })
 */
export class SingleRequests {
  private readonly requests = new Map<string | number, SingleRequest>()

  of(key: string | number): SingleRequest {
    const request = this.requests.get(key) ?? new SingleRequest()
    this.requests.set(key, request)
    return request
  }

  /** Ignores only a request that repeats one on its way, with the same parameters. */
  sendOnce<Id extends RequestId>(
    id: Sendable<Id>,
    params: Params<Id>,
    cb?: (reply: Reply<Payload<Id>>) => void,
  ): void {
    this.of(JSON.stringify([id, params])).send<Id>(id, params, cb)
  }
}
