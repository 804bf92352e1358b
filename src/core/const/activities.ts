import type { ValueOf } from './ValueOf'

/** The view an activity asks for in the activity hub. */
export const ActivityShowUIType = {
  ActivityDailyPurchace: 'ActivityDailyPurchace',
  ActivityDailyRank: 'ActivityDailyRank',
  ActivitySevenPurchace: 'ActivitySevenPurchace',
  ActivityValentine: 'ActivityValentine',
  ActivityWatchVideo: 'ActivityWatchVideo',
  PublicAddress: 'PublicAddress',
  ActivityHammerBoss: 'ActivityHammerBoss',
  FavWx: 'FavWx',
  SevenDayReward: 'SevenDayReward',
  ActivityFriendIncite: 'ActivityFriendIncite',
  ActivityShareBox: 'ActivityShareBox',
  RechargeDouble: 'RechargeDouble',
  ActivityShow: 'ActivityShow',
  ActivityExchange: 'ActivityExchange',
  ActivityEveryReward: 'ActivityEveryReward',
  ActivityRecallTask: 'ActivityRecallTask',
  ActivityRecallExchange: 'ActivityRecallExchange',
  ActivityLuckySpin: 'ActivityLuckySpin',
  ActivityKingTask: 'ActivityKingTask',
  ThroneBattle: 'ThroneBattle',
  ActivitySuperHero: 'ActivitySuperHero',
  ActivityChildrenDay: 'ActivityChildrenDay',
  ActivityCrystle: 'ActivityCrystle',
  ActivityAirDrop: 'ActivityAirDrop',
  ActivityReverseCard: 'ActivityReverseCard',
  ActivityRefugee: 'ActivityRefugee',
  ActivitySummerDailyPurchace: 'ActivitySummerDailyPurchace',
  ActivitySummerExchange: 'ActivitySummerExchange',
  ACTIVITYADVANCE: 'ACTIVITYADVANCE',
  ActivitySummerBoss: 'ActivitySummerBoss',
} as const
export type ActivityShowUIType = ValueOf<typeof ActivityShowUIType>

/** Entries that the client itself adds to the activity list. */
export const FakeActivityId = {
  /** Follow the official account. */
  PublicAddress: 2019002001,
  /** Add the mini-game to the favourites. */
  FavWx: 2019002019,
  SevenDayReward: 2019041917,
  ThroneBattle: 2019042818,
  /** This id is deliberately two digits shorter than the others. */
  ADVANCE_ACTIVITY: 20190628,
} as const
export type FakeActivityId = ValueOf<typeof FakeActivityId>

export enum ActivityTarget {
  NONE = -1,
  CHARGE = 1,
  POWER_UP = 2,
  ARMY = 3,
  BUILDING = 4,
  SCIENE = 5,
  PVE = 6,
  LOGIN = 7,
}

/** An update that brings no state reads as `NONE`. */
export enum ActivityTargetState {
  NONE = -1,
  UNFINISHED = 0,
  /** Met, its reward not taken. */
  FINISHED = 1,
  REWARDED = 2,
  /** Out of reach for good. */
  OVERDUE = 3,
}
