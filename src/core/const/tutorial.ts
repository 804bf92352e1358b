import type { ValueOf } from './ValueOf'

/** The tutorial's steps. It compares them by order, and the server stores them. */
export enum GuideState {
  None = 0,
  Hello = 1,
  /** Produce and merge the first armies. */
  ProductArmy = 2,
  /** The enemy's area, before its battle. */
  Enemy = 3,
  PVE = 4,
  /** Help the worker. */
  Help = 5,
  Repair = 6,
  OpenChapter = 7,
  End = 99,
}

/** Rows of the table "guide_free" from which the finger begins without a quest. */
export const TaskGuideId = {
  /** Parameter: the building group. */
  BuildBuilding: 801,
  /** Parameter: the army type. */
  ArmyTrain: 901,
  FindAutoCollect: 501,
} as const
export type TaskGuideId = ValueOf<typeof TaskGuideId>
