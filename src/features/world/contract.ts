/*
 * Adds the world map's services to the framework's `Services` and `LazyServices`, so that a lookup
 * by name is typed. It holds only types, and its imports vanish at run time, so that it loads none
 * of the map's code.
 */
import type { worldAreas } from './areas/worldAreas'
import type { Marches } from './marches/Marches'
import type { marchToAllianceBuilding } from './marches/marchToAllianceBuilding'
import type { WorldMapModel } from './model/WorldMapModel'
import type { SearchMemory } from './search/SearchMemory'
import type { Territory } from './territory/Territory'
import type { WorldMapController } from './WorldMapController'
import type { WorldMapTodoController } from './WorldMapTodoController'
import type { worldPushes } from './worldPushes'

declare module '@/framework/service' {
  interface Services {
    worldMap: WorldMapController
    worldMapModel: WorldMapModel
    /** Leads to the world map, and there to what the player wants. */
    worldTodo: WorldMapTodoController
    /** The choice of a province. */
    worldAreas: typeof worldAreas
    worldMarches: Marches
    worldTerritory: Territory
    worldPushes: typeof worldPushes
    worldSearchMemory: SearchMemory
  }
  // `feature.ts` registers this one with `provideLazily`, behind a dynamic import.
  interface LazyServices {
    marchToAllianceBuilding: typeof marchToAllianceBuilding
  }
}
