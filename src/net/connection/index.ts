export { NET, NetMgr } from './NetMgr'
export { callAfterLogin, fetchAfterLogin, fetchAll } from './renewal'
