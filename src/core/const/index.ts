import * as MvcMsgs from './messages/MvcMsgs'

export { EventId } from './EventId'
export { EventTool } from './EventTool'
/** Measures and limits of the home map, the battle and the flying rewards. */
export * as GameConst from './GameConst'
/** The constants of the game's rules and records: `GameDefine.ResourceType.Gold`. */
export * as GameDefine from './GameDefine'
export * as PayMsgs from './messages/PayMsgs'
export * as SubPackMsgs from './messages/SubPackMsgs'
export * as WorldMapMsgs from './messages/WorldMapMsgs'
export type { NameIn, ValueOf } from './ValueOf'
export { MvcMsgs }

// For the developer's console.
Object.assign(globalThis, { MvcMsgs })

export * as AllianceMsgs from './messages/AllianceMsgs'
