import type { ValueOf } from './ValueOf'

/** The column "type" of the table "building". Ornaments can't be merged. */
export enum BuildingType {
  None = 0,
  Ornament = 4,
  OrnamentFloor = 5,
}

/** The column "group" of the table "building", for the buildings that do something of their own. */
export enum BuildingGroup {
  AUTO_COLLECT = 1800,
  SCIENCE = 1900,
  FINANCIAL = 2000,
  HOSPITAL = 2100,
  TAXCENTER = 2200,
}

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
