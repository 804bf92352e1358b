export { eachEntry, reportBad } from './eachEntry'
export type { LoginReply, LoginSteps } from './fill'
export { UserData } from './UserData'
