// What other features need of the world map. All of it is loaded at the start anyway; the scene is not.
export { OnWorldClick } from './enterWorld'
export {
  extendWorldMap,
  type MapLayer,
  type TilePanel,
  type TilePopup,
  type TileView,
  type WorldMapExtension,
} from './extensions'
export { FlyingPlane } from './FlyingPlane'
export { isSwitchedOn } from './isSwitchedOn'
export { AirDropMarch } from './marches/airDropMarches'
export { MARCHES } from './marches/Marches'
export type { MarchRecord } from './marches/MarchRecord'
export { checkFreeMarchSlot } from './marches/marchSlots'
export { isTileOf, type TileEntity } from './model/TileEntity'
export type { CityInfo, EnemyInfo, ResourceInfo, ThroneInfo } from './model/viewRecords'
export { WMM } from './model/WorldMapModel'
export { NOT_POOLED, pooled } from './pools/config'
export * as tileChecks from './popups/checks'
export { offerShield } from './popups/city/ownCity'
export { MapPopupUI } from './popups/MapPopupUI'
export { TilePopupUI } from './popups/TilePopupUI'
export { WorldMapAssemblyEnemyComponent } from './popups/WorldMapAssemblyEnemyComponent'
export { applyOffset, isAllied } from './rules'
export type { WorldMapComponent } from './scene/WorldMapComponent'
export { type AllianceTerritoryInfo, TERRITORY } from './territory/Territory'
export { LabelBlock } from './tiles/LabelBlock'
export { showStanding } from './tiles/showStanding'
export { getWorldSiteStateText, showState } from './tiles/stateLooks'
export * as WorldMapMsgs from './WorldMapMsgs'
