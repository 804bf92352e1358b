import { FMessage } from './FMessage'
import type { KnownMessage, SendArguments } from './MessageData'

/**
 * Sends a message by its name. Without a queue all receivers have seen it when this returns, and may have answered in
 * its data.
 */
export function sendMessage<Name extends string>(name: Name, ...rest: SendArguments<Name>): FMessage<Name> {
  const message = new FMessage<Name>(name as KnownMessage<Name>, ...rest)
  message.send()
  return message
}
