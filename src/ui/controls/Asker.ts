import type { Params, Payload, Sendable } from '#/protocol'
import type { Node } from '@/engine'
import type { ComponentBase } from '@/framework/component'
import { NET, type Reply, type RequestId } from '@/net'
import { BaseUI } from '../base'

/**
 * Sends the requests of a view's buttons, one at a time, and drops an answer that the view is no longer waiting for.
 *
 *     private readonly asker = new Asker(this, () => this.itemId)
 *     this.asker.send(RequestId.ITEM_USE, { itemid: this.itemId, amount: 1 }, ({ data }) => this.show(data?.box))
 *
 * The callback is only for drawing. What must reach the store even after the view has closed needs `NET.send`.
 */
export class Asker {
  private waiting = false

  constructor(
    private readonly view: ComponentBase,
    /** What the view shows now, compared by identity: the id of a list's row, the chosen tab. */
    private readonly subject: () => unknown = () => null,
  ) {}

  /** For a view that also greys its button meanwhile. */
  get isWaiting(): boolean {
    return this.waiting
  }

  /** Ignored while the previous request is pending, so a double tap spends only once. */
  send<Id extends RequestId>(
    id: Sendable<Id>,
    params: Params<Id>,
    show?: (reply: Reply<Payload<Id>>) => void,
  ): void {
    if (this.waiting) return
    this.waiting = true
    const { view } = this
    const [subject, opening] = [this.subject(), openingOf(view.node)]
    NET.send<Id>(id, params, reply => {
      this.waiting = false
      if (!view.isLive() || !view.node.activeInHierarchy) return
      if (this.subject() === subject && openingOf(view.node) === opening) show?.(reply)
    })
  }

  /** The same lock for a request that a service sends and stores. It must call `settled` however the request ends. */
  through(send: (settled: () => void) => void): void {
    if (this.waiting) return
    this.waiting = true
    send(() => (this.waiting = false))
  }
}

/** The opening count of the panel that contains the node, which distinguishes one opening from the next. */
function openingOf(node: Node | null): number {
  return node ? (node.getComponent(BaseUI)?.openings ?? openingOf(node.parent)) : 0
}
