import type { worldAreas } from './areas/worldAreas'
import type { WorldMapModel } from './model/WorldMapModel'
import type { WorldMapController } from './WorldMapController'
import type { WorldMapTodoController } from './WorldMapTodoController'

declare module '@/framework/service' {
  interface Services {
    worldMap: WorldMapController
    worldMapModel: WorldMapModel
    /** Leads to the world map, and there to what the player wants. */
    worldTodo: WorldMapTodoController
    /** The choice of a province. */
    worldAreas: typeof worldAreas
    worldPushes: WorldMapPushes
  }
}

/** Each takes the push as it came. */
export interface WorldMapPushes {
  PushMarchInfo(march: Record<string, any>): void
  PushUserMarchInfo(march: Record<string, any>): void
  PushMarchAttackMonsterFinish(result: Record<string, any>): void
  PushWorldMapTileInfo(tiles: Record<string, any>): void
  PushTerritoryInfo(territory: Record<string, any>): void
  /** The player's city stands elsewhere now. */
  PushWorldMapMyPointChange(point: Record<string, any>): void
}
