/*
 * Describes the claims on a road of scored tasks and staged rewards: one task, one stage, or all
 * stages at once. Each claim answers with the road's record, which login and a push can bring too.
 */
import { type Described, describeRequests, flag, id, request } from './core'
import type { ScoredQuest } from './quests'
import type { Reward } from './rewards'

export interface GrowRoadRecord {
  score: number
  /** Rows of "grow_road_reward" whose free reward, and whose reward for the pass, was claimed. */
  normalRewarded: number[]
  superRewarded: number[]
  /** The server second at which the road starts over. */
  nextUpdateZeroTime: number
}

export interface GrowRoadClaim {
  growRoad: GrowRoadRecord
  growRoadTasks?: ScoredQuest[]
  reward?: Reward
}

/**
 * `isSuper` is the number 1 for the pass's reward or 0 for the free one; a boolean is refused.
 */
export const requests = describeRequests({
  AWARD_GROW_ROAD_TASK: request({ id }).reply<GrowRoadClaim>(),
  AWARD_GROW_ROAD_STAGE: request({ id, isSuper: flag }).reply<GrowRoadClaim>(),
  AWARD_GROW_ROAD_ALL_STAGES: request({}).reply<GrowRoadClaim>(),
})

declare module './index' {
  interface Requests extends Described<typeof requests> {}
  interface Pushes {
    GROW_ROAD_INFO: { growRoad?: GrowRoadRecord }
    /**
     * The flag isn't part of `GrowRoadRecord`, so a claim's reply doesn't carry it.
     */
    GROW_ROAD_SUPER_FLAG: { growRoadSuperFlag?: number }
    GROW_ROAD_ALL_TASK_INFO: { growRoadTasks?: ScoredQuest[] }
    GROW_ROAD_UPDATED_TASK_INFO: { growRoadTasks?: ScoredQuest[] }
  }
  interface LoginReply {
    growRoad?: GrowRoadRecord
    growRoadSuperFlag?: number
    growRoadTasks?: ScoredQuest[]
  }
}
