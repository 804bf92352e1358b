import type { FMessage } from './FMessage'
import { FMessageConnectionAbstract } from './FMessageConnectionAbstract'
import { handle } from './handle'

/**
 * Receives for its owner, whose methods named `onFMessage_` + key handle the messages. Components have one by
 * themselves.
 */
export class FMessageConnectionDelegate extends FMessageConnectionAbstract {
  constructor(private readonly owner: object) {
    super()
  }

  override onFMessage(message: FMessage): boolean {
    return handle(this.owner, message, 'FMessageConnectionDelegate')
  }
}
