import type { ActivityShowUIType, ActivityTargetState } from '@/core/const/activities'
import {
  count,
  type Described,
  describeRequests,
  flag,
  type Id,
  id,
  int,
  page,
  type RankedPlayer,
  request,
} from './core'
import type { Reward, RewardRow } from './rewards'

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

/** A goal of an activity. The client has a default for each key that is missing, here and in `ActivityRecord`. */
export interface ActivityTargetRecord {
  /** Counts within the activity. That of an exchange is a row of "convert". */
  id: number
  num?: number
  state?: ActivityTargetState
  target?: number
  /** A text id; `{0}` is the target number. */
  desc?: string
  rewardId?: number
  rewardXml?: RewardRow
  /** What is counted, and its name as a text id. */
  targetType?: number
  targetTypeTittle?: string
  /** A second condition: the level that invited friends must reach. */
  target1?: number | string
  /** The day of a week of recharges, from 1. */
  day?: number
  /** The page and the day's page on which its view lists it, from 1. */
  page?: number
  showDay?: number
  /** Where the finger leads from the target's button; 0 for nowhere. */
  guideId?: number
  guidePara?: number
  /** Where the festival's button leads. */
  purpose?: number
  para?: number
  /** "1|680": from this progress on a recharge is listed, or names its target number. */
  task_show_limit?: string
  target_show_limit?: string
  /** The client keeps these and reads none. */
  type?: number
  daily?: number
  preId?: number
}

/** An activity that runs for the player. */
export interface ActivityRecord {
  id: number
  /** Names its view. */
  showUiType: ActivityShowUIType
  /** The highest has the first tab. */
  priority?: number
  /** Text ids. */
  name?: string
  desc?: string
  /** Text ids; "0" for none. */
  bannerTittle?: string
  bannerDes?: string
  /** Names of pictures. */
  icon?: string
  banner?: string
  /** Above 0 it is listed only while the player can pay. */
  recharge?: number
  /** 5 shows no dates, 6 is an exchange. */
  type?: number
  /** Server seconds. */
  begintime?: number
  endtime?: number
  /** The day of the round, from 1. */
  today?: number
  /** 1 puts it into the festival's hub. */
  festivalEntrance?: number
  /** A switch that hides it while it is off. */
  switch_control?: string
  /** Where an exchange's button leads. */
  jumpTo?: string
  atarget?: ActivityTargetRecord[]
  extra?: ActivityExtras[keyof ActivityExtras]
  /** The client keeps these and reads none. */
  onoff?: number
  condition?: string
  timeType?: number
  para1?: string
  para2?: string
  limitTime?: string
  tableInfo?: string
  tableInfoType?: number
  serverId?: number
}

/** The new state of the target `tid` of the activity `aid`. */
export interface TargetChange {
  aid: Id
  tid: Id
  num: number
  state: ActivityTargetState
  /** Set when the count goes for all targets of the activity. */
  refreshNum?: number | boolean
  reward?: Reward
}
export interface ActivityClaim {
  activity?: ActivityRecord
  reward?: Reward
}

export interface ActivityPlace extends RankedPlayer {
  score?: number | string
}
/** What the places from `ranklow` to `rankHigh` win, counted from 1. */
export interface PrizeBand {
  ranklow: number
  rankHigh: number
  rewardXml?: RewardRow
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
  GET_ACTIVITY_DATA: request().reply<{ alist?: ActivityRecord[] }>(),
  GET_ACTIVITY_REWARD: request({ aid: id, tid: id }).reply<TargetChange>(),
  GET_ACTIVITY_RANK: request({ aid: id, ttype: int, ...page }).reply<{
    list?: ActivityPlace[]
    /** The player's own place, -1 without one, and his score. */
    rank?: number
    score?: number | string
  }>(),
  /** `rankNum` is the player's own place, counted from 0; -1 without one. */
  GET_ACTIVITY_REWARD_RANK: request({ aid: id }).reply<{
    rankNum?: number
    score?: number
    rank?: PrizeBand[]
  }>(),
  GET_CONVERT_REWARD: request({ aid: id, tid: id, convertNum: count }).reply<TargetChange>(),
  RECALL_ACT_REWARD: request({ aid: id, rewardId: id }).reply<ActivityClaim>(),
  /** Opens all chests that the king's tasks have earned. */
  ACTIVITY_KING_BOX_REWARD: request({ aid: id, rewardId: id }).reply<ActivityClaim>(),
  SUMMER_ACT_AWARD: request({ aid: id }).reply<Partial<TargetChange>>(),
  CASINO_QUERY: request().reply<WheelCounters>(),
  /** 1 spins once, 2 ten times. */
  CASINO_GET_REWARD: request({ type: count.max(2) }).reply<WheelCounters & { reward?: Reward | Reward[] }>(),
})

declare module './index' {
  interface Requests extends Described<typeof requests> {}
  interface Pushes {
    PUSH_ACTIVITY_STATE: TargetChange
    PUSH_ONE_ACTIVITY: ActivityRecord
  }
  interface LoginReply {
    /** The state of each day of the sign-in, by its number. */
    signs: Record<number, number>
  }
}
