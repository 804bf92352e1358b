import type { ServerFrame } from '../ids'
import type { Reply } from './Reply'

/** The event of every frame that has come, and of the connection's own changes. */
export const NET_MESSAGE = 'NET_MESSAGE'

/** Connection states. They are emitted like frames, with one of these values in place of the id. */
export enum NetStatus {
  NET_CLOSE = -1,
  NET_Connected = -3,
  NET_Connecting = -4,
}

declare module '@/framework/events' {
  interface EventValues {
    NET_MESSAGE: [frame: ServerFrame | { c: NetStatus; d: object }, reply?: Reply]
  }
}
