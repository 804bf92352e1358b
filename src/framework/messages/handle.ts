import { ErrorInfo, ErrorUtils } from '../errors'
import type { FMessage } from './FMessage'

/**
 * Runs the receiver's handler for the message, if any. A handler returns true when it is done; otherwise the message
 * stays open until `complete` is called. A handler that throws counts as done.
 */
export function handle(receiver: any, message: FMessage, kind: string): boolean {
  const funcName = methodFor(message.key)
  const handler = receiver[funcName]
  if (typeof handler !== 'function') return false
  try {
    return !handler.call(receiver, message)
  } catch (error) {
    const record = new ErrorInfo({ funcName, errMsgInfo: error, customInfo: `${kind} onFMessage` })
    // The component's class uses the messages, so they know components only by what they can do.
    if ('isLive' in receiver) record.component = receiver.getName()
    ErrorUtils.errorMessage(record)
    return false
  }
}

/** Whether a class has a handler, of its own or from one that it extends below `base`. Both are prototypes. */
export function hasHandlers(type: object, base: object): boolean {
  if (type === base) return false
  const isOwn = Object.getOwnPropertyNames(type).some(name => name.startsWith(PREFIX))
  return isOwn || hasHandlers(Object.getPrototypeOf(type), base)
}

const PREFIX = 'onFMessage_'
const methods = new Map<string, string>()

/** Every receiver is asked about every message, and a name that was just concatenated is slow to look up. */
function methodFor(key: string): string {
  if (!methods.has(key)) methods.set(key, PREFIX + key)
  return methods.get(key)!
}
