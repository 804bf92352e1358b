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

/** The four boxes along the daily quests' progress. */
export enum DailyQuestBoxState {
  UN_FINISHED = 0,
  CAN_REWARD = 1,
  FINISHED = 2,
}

export const ShareBoxState = { Default: 0, Reward: 1, Received: 2 } as const
export type ShareBoxState = ValueOf<typeof ShareBoxState>
