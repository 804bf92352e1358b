import type { ValueOf } from './ValueOf'

/** What lies on a cell of the home map. Decorations and floor tiles have the number of their `BuildingType`. */
export const MapPointType = {
  Building: 1,
  /** Not 2: the client's own mark for army footprints, which no server or table value has. */
  Army: 20181001,
  Obstacle: 3,
  Decorations: 4,
  /** A floor tile, which lies under other things. */
  Board: 5,
  Pet: 6,
  Harvester: 7,
} as const
export type MapPointType = ValueOf<typeof MapPointType>

/** The kind of a home map item object. */
export const BaseItemType = { Building: 1, Army: 2, Pet: 3 } as const
export type BaseItemType = ValueOf<typeof BaseItemType>

/** The client's side of clearing one obstacle. */
export enum ObstacleItemState {
  Normal = 0,
  /** The worker is on the way; a second tap calls it off. */
  ToBeCleanedUp = 1,
  CleaningUp = 2,
  /** Cleared here, but not yet by the server. */
  WaitingResponse = 3,
}

/** What the player did on the home map, as told to the share reward box. */
export const PlayerAction = {
  BuildingMerge: 'BuildingMerge',
  ArmyMerge: 'ArmyMerge',
  CoinCollect: 'CoinCollect',
  ScienceResearch: 'ScienceResearch',
} as const
export type PlayerAction = ValueOf<typeof PlayerAction>

export const MainUIType = { Home: 1, World: 2 } as const
export type MainUIType = ValueOf<typeof MainUIType>

/** The ids of neighbouring areas differ by one of these. */
export const AREA_STEPS = [1, -1, 100, -100]
