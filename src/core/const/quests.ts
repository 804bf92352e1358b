import type { ValueOf } from './ValueOf'

export enum QuestType {
  MAIN = 0,
  DAILY = 1,
}

/** A quest without a state is `UN_FINISHED`. */
export enum QuestState {
  UN_FINISHED = 0,
  /** Done, its reward not taken. */
  CAN_REWARD = 1,
  FINISHED = 2,
}

/** What a main quest or a task of a chapter asks for: the `condition` of its row. */
export const QuestCondition = {
  building: 101,
  unit: 102,
  areas: 103,
  power: 104,
  family: 105,
  trained: 106,
  research: 107,
  /** Worded by its count alone, so it serves for everything that a player can try. */
  tried: 108,
  ownBuilding: 109,
  ownUnit: 110,
  beaten: 201,
  beatLevel: 202,
  gathered: 203,
  beatAnyOfLevel: 204,
} as const
export type QuestCondition = ValueOf<typeof QuestCondition>

/** The four boxes along the daily quests' progress. */
export enum DailyQuestBoxState {
  UN_FINISHED = 0,
  CAN_REWARD = 1,
  FINISHED = 2,
}

export const ShareBoxState = { Default: 0, Reward: 1, Received: 2 } as const
export type ShareBoxState = ValueOf<typeof ShareBoxState>
