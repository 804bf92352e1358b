export {
  callAfterLogin,
  fetchAfterLogin,
  fetchAll,
  LATE,
  NET,
  NetMgr,
  SingleRequest,
} from './connection'
export { handle, handleAny, NET_MESSAGE, NetReciver, NO_ANSWER, Reply } from './dispatch'
export { type ClientFrame, RequestId, type ServerFrame } from './ids'
