export type { AirDropData, AirPlaneData, DropPointData } from './records/AirDropData'
export type { ThroneBuffData, ThroneData } from './records/ThroneData'
export type { ThroneKingGiftData } from './records/ThroneKingGiftData'
export { type ArmyInfo, WorldMarchData } from './records/WorldMarchData'

export type { WorldSiteData } from './records/WorldSiteData'
