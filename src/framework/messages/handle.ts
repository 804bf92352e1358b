import { ErrorInfo, ErrorUtils } from '../errors'
import type { FMessage } from './FMessage'

/**
 * Runs the receiver's handler for the message, if any. A handler returns true when it is done; otherwise the message
 * stays open until `complete` is called. A handler that throws counts as done.
 */
export function handle(receiver: any, message: FMessage, kind: string, component?: () => string): boolean {
  const funcName = methodFor(message.key)
  const handler = receiver[funcName]
  if (typeof handler !== 'function') return false
  try {
    return !handler.call(receiver, message)
  } catch (error) {
    const record = new ErrorInfo({ funcName, errMsgInfo: error, customInfo: `${kind} onFMessage` })
    if (component) record.component = component()
    ErrorUtils.errorMessage(record)
    return false
  }
}

const methods = new Map<string, string>()

/** Every receiver is asked about every message, and a name that was just concatenated is slow to look up. */
function methodFor(key: string): string {
  if (!methods.has(key)) methods.set(key, `onFMessage_${key}`)
  return methods.get(key)!
}
