import { count, type Described, describeRequests, flag, id, request } from './core'
import type { Reward } from './rewards'

export interface MainQuest {
  questId: number
  num: number
  state: number
  order?: number
}
/** A quest of the day, or a task of the grow road. */
export interface ScoredQuest {
  id: number
  progress: number
  status: number
}

export interface ChapterEntry {
  /** The chapter's number (type 0), or a row of "task" (type 1). */
  chapter: number
  type: number
  num: number
  state: number
}
export type Boxes = Record<`box${1 | 2 | 3 | 4}`, number>
/** A quest of the day makes room for another. */
interface Swap {
  dailyQuestDelId: number
  newDailyQuest: ScoredQuest
}
export interface DailyState extends Boxes {
  dailyQuests: ScoredQuest[]
  dailyQuestFinishCount: number
  dailyQuestFreeRefreshCount: number
  nextRewardTime: number
}

export const requests = describeRequests({
  QUEST_COMPLETE: request({ id, isShare: flag }).reply<{ quests: MainQuest[]; reward: Reward }>(),
  DAILY_QUEST_REFRESH: request({ questId: id }).reply<Swap & { dailyQuestFreeRefreshCount: number }>(),
  GET_DAILY_QUEST_REWARD: request({ questId: id }).reply<
    Swap & Boxes & { dailyQuestFinishCount: number; reward: Reward }
  >(),
  GET_DAILY_QUEST_BOX_REWARD: request({ boxId: count }).reply<{
    boxId: number
    status: number
    reward: Reward
  }>(),
  FAST_FINISH_DAILY_QUEST: request({ questId: id }).reply<ScoredQuest>(),
  /** `chapters` is absent after the last chapter. */
  CHAPTER_TASK_REWAR: request({ id, type: flag }).reply<{ reward: Reward; chapters?: ChapterEntry[] }>(),
})

declare module './index' {
  interface Requests extends Described<typeof requests> {}
  interface Pushes {
    PUSH_QUEST: MainQuest
    PUSH_QUESTS: { quests: MainQuest[] }
    PUSH_DAILY_QUEST_INFO: ScoredQuest
    PUSH_DAILY_QUEST_ALL_INFO: DailyState
    PUSH_CHAPTER_TASK: { chapters?: ChapterEntry[] }
  }
  interface LoginReply {
    quests: MainQuest[]
    dailyQuest?: DailyState
    chapters?: ChapterEntry[]
  }
}
