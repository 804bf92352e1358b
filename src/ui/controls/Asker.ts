import type { Params, Payload, Sendable } from '#/protocol'
import type { Node } from '@/engine'
import type { ComponentBase } from '@/framework/component'
import { NET, type Reply, type RequestId, SingleRequest } from '@/net'
import { BaseUI } from '../base'

/** What to do with an answer. It comes at any time, also when the player has left the view. */
export class Answer<Data> {
  private readonly hearers: ((reply: Reply<Data>) => void)[] = []

  constructor(readonly isShown: () => boolean) {}

  /** In every case: stores, tells the player, shows a reward, tells others. */
  always(hear: (reply: Reply<Data>) => void): this {
    this.hearers.push(hear)
    return this
  }

  /**
   * Only if the view still shows what it showed when the request was sent: draws the view, or closes it. `missed` runs
   * otherwise, and tells the player elsewhere what the view would have shown.
   */
  draw(show: (reply: Reply<Data>) => void, missed?: (reply: Reply<Data>) => void): this {
    return this.always(reply => (this.isShown() ? show(reply) : missed?.(reply)))
  }

  come(reply: Reply<Data>): void {
    for (const hear of this.hearers) hear(reply)
  }
}

/**
 * Sends the requests of a view's buttons, each once until it is answered:
 *
 *     private readonly asker = new Asker(this, () => this.itemId)
 *     this.asker
 *       .send(RequestId.ITEM_USE, { itemid: this.itemId, amount: 1 })
 *       .always(({ data }) => data?.box && showReward(data.box))
 *       .draw(() => this.drawAmount())
 */
export class Asker {
  private readonly request = new SingleRequest()

  constructor(
    private readonly view: ComponentBase,
    /** What the view shows now, compared by identity: the id of a list's row, the chosen tab. */
    private readonly subject: () => unknown = () => null,
  ) {}

  /** For what a view draws meanwhile, such as a grey button. A tap asks `holdsBackAll()`. */
  get isWaiting(): boolean {
    return this.request.isWaiting
  }

  /**
   * True while any request is on its way; then the player has been told. For a button whose questions, prices or next
   * request depend on the answer.
   */
  holdsBackAll(): boolean {
    return this.request.holdsBackAll()
  }

  /** True while the request of that key is on its way; then the player has been told. */
  holdsBack(key: unknown): boolean {
    return this.request.holdsBack(key)
  }

  /**
   * Held back while the same request with the same parameters is pending, so a double tap spends only once. In a view that
   * was opened anew it then ends at once, without an answer. Where the parameters differ from tap to tap, `key` says what
   * may be asked for only once, as in `through`.
   */
  send<Id extends RequestId>(id: Sendable<Id>, params: Params<Id>, key?: unknown): Answer<Payload<Id>> {
    const answer = this.answer<Payload<Id>>()
    this.request.send<Id>(id, params, reply => answer.come(reply), key, answer.isShown)
    return answer
  }

  /**
   * For what a view reads by itself when it shows. It's never held back: the answer to an earlier opening draws nothing
   * in this one.
   */
  fetch<Id extends RequestId>(id: Sendable<Id>, params: Params<Id>): Answer<Payload<Id>> {
    const answer = this.answer<Payload<Id>>()
    NET.send<Id>(id, params, reply => answer.come(reply))
    return answer
  }

  private answer<Data>(): Answer<Data> {
    const { view } = this
    const [subject, opening] = [this.subject(), openingOf(view.node)]
    return new Answer<Data>(
      () =>
        view.isLive() &&
        view.node.activeInHierarchy &&
        this.subject() === subject &&
        openingOf(view.node) === opening,
    )
  }

  /**
   * The same lock for a request that a service sends and stores. It must call `settled` however the request ends. `key`,
   * which is plain data, tells apart those that may go out at the same time. A row that comes to show something else
   * names what it shows.
   */
  through(send: (settled: () => void) => void, key?: unknown): void {
    this.request.through(send, key)
  }
}

/** The opening count of the panel that contains the node, which distinguishes one opening from the next. */
function openingOf(node: Node | null): number {
  return node ? (node.getComponent(BaseUI)?.openings ?? openingOf(node.parent)) : 0
}
