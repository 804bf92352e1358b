// The record itself stays out: it imports the subjects, and they import this.
export { eachEntry, reportBad } from './eachEntry'
export type { LoginReply, LoginSteps } from './fill'
export { numberOr } from './numberOr'
export { type Id, recordsOf, sameId, unlisted } from './recordsOf'
export type { UserData } from './UserData'
