import type { ValueOf } from './ValueOf'

/** The column "type" of the table "building". Ornaments can't be merged. */
export enum BuildingType {
  None = 0,
  /** Opens a panel of its own, as its group says. */
  Feature = 1,
  Barracks = 2,
  Ornament = 4,
  OrnamentFloor = 5,
  House = 6,
  Collector = 7,
  Hospital = 10,
  CoinTree = 11,
  Equipment = 12,
  RallyHall = 14,
  Academy = 15,
  LandStore = 16,
  SeaStore = 17,
  AirStore = 18,
  Mine = 19,
}

/**
 * The column "group" of the table "building": a building with all its levels. To find each place that treats a building
 * specially, search for its name here, and for the name of its type if no other building has that type.
 */
export enum BuildingGroup {
  LAND_BARRACKS = 1040,
  AIR_BARRACKS = 1050,
  SEA_BARRACKS = 1100,
  ARTILLERY_BARRACKS = 1200,
  FREIGHTER_BARRACKS = 1300,
  TRANSPORT_BARRACKS = 1400,
  HOUSE = 1700,
  AUTO_COLLECT = 1800,
  /** The laboratory. */
  SCIENCE = 1900,
  /** The mint, with the growth fund. */
  FINANCIAL = 2000,
  HOSPITAL = 2100,
  /** The coin tree. */
  TAXCENTER = 2200,
  EQUIPMENT = 2300,
  MALL = 2400,
  RALLY_HALL = 2500,
  ACADEMY = 2600,
  LAND_STORE = 2700,
  SEA_STORE = 2800,
  AIR_STORE = 2900,
  MINE = 3000,
}

/** The coin collector works so many seconds at a time for each of its levels. */
export const COLLECTOR = { shift: 4 * 3600, topLevel: 6 }

/** The row of its first level, which of most buildings is the only one. */
export const firstOf = (group: BuildingGroup): number => group + 1

export const ProductionType = { Resource: 1, Army: 2 } as const
export type ProductionType = ValueOf<typeof ProductionType>

/** The column "type" of the table "science". */
export const ScienceType = {
  BuildBuilding: 1,
  MergeBuilding: 2,
  MergeArmy: 3,
  ArmyBoost: 4,
  Buff: 5,
} as const
export type ScienceType = ValueOf<typeof ScienceType>
