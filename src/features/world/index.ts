// What other features need of the world map. It loads at the start, so it names nothing large; what they share with the
// map's own popups is in '@/ui/worldMap'.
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
export { NOT_POOLED, pooled } from './pools/config'
export { offerShield } from './popups/city/ownCity'
export type { WorldMapComponent } from './scene/WorldMapComponent'
export type { AllianceTerritoryInfo } from './territory/Territory'
