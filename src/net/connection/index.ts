export { LATE, NET, NetMgr } from './NetMgr'
export { callAfterLogin, fetchAfterLogin, fetchAll } from './renewal'
export { SingleRequest } from './SingleRequest'
