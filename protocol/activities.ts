import { count, type Described, describeRequests, flag, id, int, type Loose, request } from './core'
import type { Reward } from './rewards'

export interface Progress {
  progress: number
  maxProgress: number
}
interface SingleReward {
  rewardId: number
  /** 1 once it is claimed. */
  status: number
}

/** The `extra` of an activity's record, by its `showUiType`. Other kinds have none. */
export interface ActivityExtras {
  ActivityRecallExchange: SingleReward
  ActivitySummerDailyPurchace: Progress & SingleReward
  ActivityKingTask: Progress & {
    /** The chests that are earned and still closed, and what each holds. */
    num: number
    rewardId: number
    /** Days from the activity's begin until they can be opened. */
    chestTime: number
  }
}

export interface TargetChange {
  aid: number
  tid: number
  num: number
  state: number
  reward?: Reward
}
interface ActivityClaim {
  activity?: Loose
  reward?: Reward
}
interface WheelCounters {
  dayFreeCount: number
  dayCount: number
  /** Milliseconds. */
  lastFreeTime: number
}

export const requests = describeRequests({
  /** With `share` the day's gift is claimed a second time. */
  GetSignReward: request({ day: count.optional(), share: flag.optional() }).reply<Reward>(),
  GET_ACTIVITY_DATA: request().reply<{ alist?: Loose[] }>(),
  GET_ACTIVITY_REWARD: request({ aid: id, tid: id }).reply<TargetChange>(),
  /** Places count from 0. */
  GET_ACTIVITY_RANK: request({ aid: id, ttype: int, start: int.min(0), end: int.min(0) }).reply<{
    list?: Loose[]
    /** The player's own place, -1 without one, and his score. */
    rank?: number
    score?: number | string
  }>(),
  GET_ACTIVITY_REWARD_RANK: request({ aid: id }).reply<{
    rankNum: number
    score: number
    rank: { ranklow: number; rankHigh: number; rewardXml: Loose }[]
  }>(),
  GET_CONVERT_REWARD: request({ aid: id, tid: id, convertNum: count }).reply<TargetChange>(),
  RECALL_ACT_REWARD: request({ aid: id, rewardId: id }).reply<ActivityClaim>(),
  /** Opens all chests that the king's tasks have earned. */
  ACTIVITY_KING_BOX_REWARD: request({ aid: id, rewardId: id }).reply<ActivityClaim>(),
  SUMMER_ACT_AWARD: request({ aid: id }).reply<{ aid: number; reward?: Reward }>(),
  CASINO_QUERY: request().reply<WheelCounters>(),
  /** 1 spins once, 2 ten times. */
  CASINO_GET_REWARD: request({ type: count.max(2) }).reply<WheelCounters & { reward?: Reward | Reward[] }>(),
})

declare module './index' {
  interface Requests extends Described<typeof requests> {}
  interface Pushes {
    PUSH_ACTIVITY_STATE: Loose
    PUSH_ONE_ACTIVITY: Loose
    EVERYDAYREWARD_UPDATE_PUSH: Loose
  }
  interface LoginReply {
    /** The state of each day of the sign-in, by its number. */
    signs: Record<number, number>
  }
}
