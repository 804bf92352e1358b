export type { ClientFrame, ServerFrame } from './frames'
/** How many requests of each id may wait for their replies. */
export * as MsgIdSettings from './MsgIdSettings'
export { RequestId, type RequestName } from './RequestId'
export { type PushName, ResponseId } from './ResponseId'
