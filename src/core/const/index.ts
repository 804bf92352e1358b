export { EventId } from './EventId'
/** The constants of the game's rules and records: `GameDefine.ResourceType.Gold`. */
export * as GameDefine from './GameDefine'
export type { ValueOf } from './ValueOf'
