import type { FMessage } from './FMessage'

/** What of the routed messages is logged; a developer switches it on at the console. */
export const traces = {
  MVC_MSG_HANDLER_TRACE: false,
  MVC_CONNECTION_TRACE: false,

  /** Whether a message is too frequent to be worth a line. */
  mvcMsgTraceChecker({ key, data }: FMessage): boolean {
    if (key === 'WebSocketSend' || key === 'WebSocketOnReceive') return data?.id === 10101
    return ',LoadingMsgsProgress,onWSCmdBeep,'.includes(key)
  },
}
