export { NetReciver } from './NetReciver'
export { NET_MESSAGE, NetStatus } from './NetStatus'
export { NO_ANSWER, Reply } from './Reply'
export { handle, handleAny } from './ResponseRegister'
