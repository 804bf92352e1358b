import { ComponentBase } from '../component'
import type { FMessage } from './FMessage'
import { FMessageConnectionAbstract } from './FMessageConnectionAbstract'
import { handle } from './handle'

/** Receives for its owner, a component as a rule, whose methods named `onFMessage_` + key handle the messages. */
export class FMessageConnectionDelegate extends FMessageConnectionAbstract {
  constructor(private readonly owner: object) {
    super()
  }

  override onFMessage(message: FMessage): boolean {
    const { owner } = this
    const name = owner instanceof ComponentBase ? () => owner.getName() : undefined
    return handle(owner, message, 'FMessageConnectionDelegate', name)
  }
}
