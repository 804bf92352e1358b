/*
 * Decides what the activity hub shows and how many red points each tab carries. Server activities
 * pass through isListed and redPointsOf, while the tabs built by clientTabs have their own count
 * in clientRedPointsOf. The answers are worked out afresh on each call from the user data, the
 * platform's abilities and the activity's targets, so nothing is stored here.
 */
import { GameDefine } from '@/core/const'
import { KnownItem } from '@/core/const/items'
import { LOCAL } from '@/core/local'
import { DATA } from '@/data'
import { PlatformCommon } from '@/platform'
import { daysUntilPage } from './kingDays'
import { type ActivityConfig, type ClientActivityTab, extraOf } from './records'

const { ActivityShowUIType: Kind, ActivityTargetState: State, FakeActivityId, FunctionKey } = GameDefine

export const BOSS_ACTIVITY = 14
const FRIEND_INVITE = 19
/** The name of the activities that consist of sharing. */
const SHARING = '104548'
const CARD_FLIP_ITEM = KnownItem.cardAmmunition
/** The tabs about the platform's account call for attention from this level on. */
const ACCOUNT_LEVEL = 8

/**
 * The cast lets a switch name that the server sends as plain text be looked up like a known key.
 */
const isOn = (key: string) => DATA.UserData.FunctionOn(key as GameDefine.FunctionKey)

/**
 * An empty switch_control means that no switch applies. The activities about sharing or inviting
 * are dropped where the platform cannot share.
 */
export function isListed({ id, name, switch_control }: ActivityConfig): boolean {
  if (switch_control && !isOn(switch_control)) return false
  if (id === BOSS_ACTIVITY && !isOn(FunctionKey.world_boss)) return false
  return (id !== FRIEND_INVITE && name !== SHARING) || !!PlatformCommon.canShare()
}

export function clientTabs(): ClientActivityTab[] {
  const { UserData } = DATA
  // An empty, zero or non-numeric StrUid counts as a guest, who sees both account tabs whatever
  // the reward fields say.
  const isGuest = !Number(UserData.StrUid)
  const tabs = [
    ['SevenDayReward', '102764', isOn(FunctionKey.Seven_Day) && !UserData.CheckSevenDayRewardFinished()],
    [
      'PublicAddress',
      '100444',
      !PlatformCommon.disablePubAddrActivity && (isGuest || UserData.SubWxPubAcctReward === 0),
    ],
    ['FavWx', '110127', !PlatformCommon.disableFavWxActivity && (isGuest || UserData.FavWxReward === 0)],
  ] as const
  return tabs
    .filter(([, , shows]) => shows)
    .map(([kind, caption]) => ({
      id: FakeActivityId[kind],
      showUiType: Kind[kind],
      activityName: LOCAL.getText(caption),
      iconStr: `activity${kind}`,
      isClientActivity: true,
    }))
}

/**
 * Counts what waits for the player.
 */
export function redPointsOf(activity: ActivityConfig): number {
  const { name, showUiType, atarget, begintime } = activity
  if (name === SHARING && !PlatformCommon.canShare()) return 0
  const finished = atarget.filter(({ state }) => state === State.FINISHED)
  switch (showUiType) {
    case Kind.ActivityDailyPurchace:
    case Kind.ActivityDailyRank:
    case Kind.ActivitySevenPurchace:
    case Kind.ActivityRecallTask:
    case Kind.ActivitySummerDailyPurchace:
      return finished.length
    case Kind.ActivityReverseCard:
      // Holding cards adds a single point however many there are: two finished targets and five
      // cards make 3.
      return finished.length + Number(DATA.UserData.getItemAmount(CARD_FLIP_ITEM) > 0)
    case Kind.ActivityShareBox:
      return Number(atarget[0]?.state === State.FINISHED || atarget[0]?.state === State.UNFINISHED)
    case Kind.ActivityRecallExchange:
      return Number(extraOf(Kind.ActivityRecallExchange, activity)?.status === 0)
    case Kind.ActivityKingTask:
      // Finished tasks on a page that is still closed are left out. With waits of 0,0,0,1,2, a
      // task of page 5 counts from the third day on, as 2 + 1 - 3 is 0.
      return finished.filter(({ show_day }) => daysUntilPage(begintime, show_day) === 0).length
    default:
      return 0
  }
}

export function clientRedPointsOf(id: number): number {
  const { Level, UnionId, SubWxPubAcctReward, FavWxReward } = DATA.UserData
  if (Level < ACCOUNT_LEVEL) return 0
  // Without a UnionId this tab gets no point, although hasAccountTab takes a missing UnionId as a
  // reason to show the button.
  if (id === FakeActivityId.PublicAddress) return Number(UnionId !== 0 && SubWxPubAcctReward === 0)
  return Number(id === FakeActivityId.FavWx && FavWxReward === 0)
}

/** Whether a reward about the platform's account is reason enough to show the hub's button. */
export function hasAccountTab(): boolean {
  const { Level, UnionId, SubWxPubAcctReward, FavWxReward } = DATA.UserData
  return Level >= ACCOUNT_LEVEL && (UnionId === 0 || SubWxPubAcctReward === 0 || FavWxReward === 0)
}
