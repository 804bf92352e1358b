import type { Loose } from './core'

interface MainQuest {
  questId: number
  num: number
  state: number
  order?: number
}
/** A quest of the day, or a task of the grow road. */
interface ScoredQuest {
  id: number
  progress: number
  status: number
}

declare module './index' {
  interface Pushes {
    PUSH_QUEST: MainQuest
    PUSH_QUESTS: { quests: MainQuest[] }
    PUSH_DAILY_QUEST_INFO: ScoredQuest
    PUSH_DAILY_QUEST_ALL_INFO: Loose & { dailyQuests: ScoredQuest[] }
    PUSH_CHAPTER_TASK: { chapters?: { chapter: number; type: number; num: number; state: number }[] }
    GROW_ROAD_INFO: { growRoad?: { score: number; normalRewarded: number[]; superRewarded: number[] } }
    GROW_ROAD_SUPER_FLAG: { growRoadSuperFlag?: number }
    GROW_ROAD_ALL_TASK_INFO: { growRoadTasks?: ScoredQuest[] }
    GROW_ROAD_UPDATED_TASK_INFO: { growRoadTasks?: ScoredQuest[] }
  }
}
