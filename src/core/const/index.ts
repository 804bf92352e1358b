export { EventId } from './EventId'
/** The constants of the game's rules and records: `GameDefine.ResourceType.Gold`. */
export * as GameDefine from './GameDefine'
export * as MvcMsgs from './messages/MvcMsgs'
export type { MvcPayloads, SubPackPayloads } from './messages/payloads'
export * as SubPackMsgs from './messages/SubPackMsgs'
export type { ValueOf } from './ValueOf'
