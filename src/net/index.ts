export { handle, handleAny, NET_MESSAGE, NetReciver, NetStatus, NO_ANSWER, Reply } from './dispatch'
