/*
 * Gathers the messaging modules behind one import and puts them on the global `MVC` as well.
 */
import { FMessage } from './FMessage'
import { FMessageConnectionAbstract } from './FMessageConnectionAbstract'
import { FMessageConnectionDelegate } from './FMessageConnectionDelegate'
import { FMessageRouter, Router } from './FMessageRouter'
import { hasHandlers } from './handle'
import { traces } from './traces'

export type { KnownMessage, MessageData, MessageName, SendArguments, SharedMessages } from './MessageData'
export { sendMessage } from './sendMessage'
export {
  FMessage,
  FMessageConnectionAbstract,
  FMessageConnectionDelegate,
  FMessageRouter,
  hasHandlers,
  Router,
}

/**
 * `Object.assign` writes into `traces` itself and returns it, so a switch set on `MVC` is the one
 * that the router reads.
 */
export const FWSMvc = Object.assign(traces, {
  FMessage,
  FMessageConnectionAbstract,
  FMessageConnectionDelegate,
  FMessageRouter,
  Router,
})

// For the developer's console.
Object.assign(globalThis, { MVC: FWSMvc })
