// `UserData` is not exported here: it imports the subjects, which import this file.
export { eachEntry, reportBad } from './eachEntry'
export type { LoginSteps } from './fill'
export { numberOr } from './numberOr'
export { recordsOf, sameId, unlisted } from './recordsOf'
export type { UserData } from './UserData'
