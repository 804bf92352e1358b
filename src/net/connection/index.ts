export { NET, NetMgr } from './NetMgr'
