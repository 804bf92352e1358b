/** The column `type` of "guide_free": what a step points at or does. Other numbers never find a target. */
export enum StepType {
  Button = 1,
  Cell = 2,
  /** The confirm button of the building that is being placed. */
  Placing = 3,
  Producer = 4,
  Area = 6,
  /** The button over the building of the step before. */
  FunctionButton = 7,
  Collector = 8,
  MergeBuildings = 9,
  MergeUnits = 10,
  /** Barracks; leads to the build bar when there are none. */
  Training = 11,
  Barracks = 12,
  Laboratory = 13,
  CoinTree = 14,
  Monster = 16,
  PlaceAtOnce = 17,
  Hospital = 18,
  Activity = 19,
  Mine = 20,
}

/** Points at the next area. */
export const AREA_ROW = 2002
/** This row points at the quest bubble, through a button that only shows for it. */
export const BUBBLE_ROW = 3804
