export type { ClientFrame, ServerFrame } from './frames'
/** How many requests of each id may wait for their replies. */
export * as MsgIdSettings from './MsgIdSettings'
export * from './payloads'
export { RequestId } from './RequestId'
export { ResponseId } from './ResponseId'
export type { Reward } from './rewards'
