export { NET, NetMgr } from './connection'
export { handle, handleAny, NET_MESSAGE, NetReciver, NetStatus, NO_ANSWER, Reply } from './dispatch'
export { type ClientFrame, RequestId, ResponseId, type ServerFrame } from './ids'
