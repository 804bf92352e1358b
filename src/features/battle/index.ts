export { NBattleMsgs } from './messages/NBattleMsgs'
