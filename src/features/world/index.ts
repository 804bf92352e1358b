// What other features need of the world map; the parts that they share with it are in '@/ui/worldMap'. All of it is
// loaded at the start anyway; the scene is not.
export { OnWorldClick } from './enterWorld'
export {
  extendWorldMap,
  type MapLayer,
  type TilePanel,
  type TilePopup,
  type TileView,
  type WorldMapExtension,
} from './extensions'
export type { MarchRecord } from './marches/MarchRecord'
export { checkFreeMarchSlot } from './marches/marchSlots'
export type { CityInfo, EnemyInfo, ResourceInfo, ThroneInfo } from './model/viewRecords'
export { NOT_POOLED, pooled } from './pools/config'
export { offerShield } from './popups/city/ownCity'
export { WorldMapAssemblyEnemyComponent } from './popups/WorldMapAssemblyEnemyComponent'
export type { WorldMapComponent } from './scene/WorldMapComponent'
export type { AllianceTerritoryInfo } from './territory/Territory'
