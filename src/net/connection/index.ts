export { NET, NetMgr } from './NetMgr'
export { callAfterLogin, fetchAfterLogin, fetchAll } from './renewal'
export { SingleRequest, SingleRequests } from './SingleRequest'
