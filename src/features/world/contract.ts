import type { Point } from '@/engine'

declare module '@/framework/service' {
  interface Services {
    worldMap: WorldMapPushes & {
      /** Where it opens next. */
      jumpToCoord: Point | null
      /** The player's city begins there. */
      chooseWorldArea(area: number): void
    }
    worldMapModel: {
      /** 1 when the map is drawn and its first area is on its way. */
      readonly initMapState: number
    }
    /** Leads to the world map, and there to what the player wants. */
    worldTodo: {
      gotoWorldAndDo(what: 'POWER_RANK' | 'NONE' | 'MONSTER_SEARCH' | 'SEARCH_MINE', wish?: object): void
    }
    /** Where on the world map a player begins. */
    worldAreas: {
      /** Calls back with the data once the player has a city there. */
      ShowViewMonsterSearching(choice: { data: object; success: (data: any) => void }): void
      /** Calls back with the area that the player has chosen. */
      ShowChangeAreaView(owner: object, chosen: (area: number) => void): void
    }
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
