/*
 * Keeps the server's activities and applies changes to them. `list` holds them in order and `byId`
 * finds them by id; both point to the same records. A fetch replaces everything,
 * `activityStateUpdate` writes into one target, and `UpdateActivityData` swaps a whole record.
 * Replies to claims come in through `takeClaim` or `takeActivityClaim`, which also show the
 * reward. Views learn of changes from the MVC messages, and red points from ACTIVITY_ICON_UPDATE,
 * both sent after the data has been updated.
 */
import type { ReplyOf } from '#/protocol'
import type { ActivityClaim, ActivityRecord, TargetChange } from '#/protocol/activities'
import { EventId, GameDefine, MvcMsgs } from '@/core/const'
import { LOCAL } from '@/core/local'
import { type RowOf, TABLE } from '@/core/table'
import { DATA } from '@/data'
import { EVENT } from '@/framework/events'
import { FMessageConnectionAbstract } from '@/framework/messages'
import { service } from '@/framework/service'
import { NET, type Reply, RequestId, SingleRequest } from '@/net'
import { UI } from '@/ui'
import { LuckyWheel } from './LuckyWheel'
import {
  type ActivityConfig,
  type ActivityTargetConfig,
  convertToActivityConfig,
  objectsOf,
  readFields,
} from './records'
import { BOSS_ACTIVITY, clientRedPointsOf, clientTabs, isListed, redPointsOf } from './visibility'

const { ActivityTargetState, FakeActivityId, FunctionKey, ILumShareType, LumSharePoint } = GameDefine
const { Names, send } = MvcMsgs
/**
 * Compared with an activity's id, while `EXCHANGE_TYPE` is compared with its type.
 */
const DAILY_SHARE = 23
const SHARES_ONLY = 1
const EXCHANGE_TYPE = 6

/** The activities that the server runs. Records change in place, so a view may keep them until the next fetch. */
export class ActivityController extends FMessageConnectionAbstract {
  /** The card game shows its guide once. */
  GuideReverseCard = true
  readonly wheel = new LuckyWheel()
  /** The picker of a trade closes at once, so the lock can't be its own. */
  private readonly trades = new SingleRequest()

  /** Highest priority first. */
  private list: ActivityConfig[] = []
  /**
   * May hold activities that `list` lacks, put there by `UpdateActivityData`. They last until
   * `index` next rebuilds the map from the list.
   */
  private byId = new Map<number, ActivityConfig>()

  /** At a game reset. */
  purge(): void {
    this.disconnect()
  }

  onFMessage_LEVELUP_SUCCESS(): boolean {
    this.requestActivityData()
    return true
  }

  // ── the list ──

  /** The list of the last answer stays if the server refuses. */
  requestActivityData(): void {
    NET.send(RequestId.GET_ACTIVITY_DATA, {}, ({ data }) => data && this.storeActivityData(data))
  }

  storeActivityData({ alist }: ReplyOf<'GET_ACTIVITY_DATA'>): void {
    this.list = objectsOf(alist).map(convertToActivityConfig)
    // Must come before the check for the daily share, which asks the map. The sorting doesn't
    // matter to it.
    this.index()
    // Activities of equal priority keep the order in which they came, as the sort is stable.
    this.list.sort((a, b) => b.priority - a.priority)
    // The share service is asked only when the activity has come. It then has to leave both the
    // list and the map, or it could still be found by its id.
    if (this.byId.has(DAILY_SHARE) && !canShareDaily()) {
      this.list = this.list.filter(({ id }) => id !== DAILY_SHARE)
      this.byId.delete(DAILY_SHARE)
    }
    send(Names.MVC_ACTIVITY_DATA_UPDATE)
    EVENT.emit(EventId.ACTIVITY_ICON_UPDATE)
  }

  activityStateUpdate(change: Partial<TargetChange>): void {
    // A change needs both ids. `takeClaim` passes replies on unchecked and relies on this return.
    if (change.aid == null || change.tid == null) return
    const { aid, tid, num, state } = readFields(
      { aid: -1, tid: -1, num: -1, state: ActivityTargetState.NONE },
      change,
    )
    const targets = this.list.find(({ id }) => id === aid)?.atarget ?? []
    const target = targets.find(({ id }) => id === tid)
    // Compared before `refreshNum` is applied, because that loop writes to this target too. If
    // `num` goes from 3 to 5 in the same state, a comparison after the loop would find 5 on both
    // sides and announce nothing.
    const isChanged = target && (target.num !== num || target.state !== state)
    // One count shared by all targets of the activity. It is written even if the target itself is
    // unknown or unchanged, but then without an announcement.
    if (change.refreshNum) for (const one of targets) one.num = num
    if (!isChanged) return
    // Written into the existing record, so views that hold it see the new values.
    Object.assign(target, { num, state })
    this.index()
    send(Names.MVC_ACTIVITY_STATE_UPDATE, { ...change, aid, tid, num, state })
    EVENT.emit(EventId.ACTIVITY_ICON_UPDATE)
  }

  /** An activity that isn't listed can only be found by its id. The caller announces the change. */
  UpdateActivityData(data?: ActivityRecord | null): void {
    if (!data) return
    const activity = convertToActivityConfig(data)
    this.byId.set(activity.id, activity)
    // A listed activity keeps its place even if its priority has changed, since no sorting
    // follows. One that isn't listed is not appended.
    const place = this.list.findIndex(({ id }) => id === activity.id)
    if (place >= 0) this.list[place] = activity
  }

  private index() {
    this.byId = new Map(this.list.map(activity => [activity.id, activity]))
  }

  /**
   * Takes the id as a number or as text, since the map's keys are numbers. Null and unknown ids
   * give null.
   */
  getActivityByActivityId(id: number | string | null): ActivityConfig | null {
    return id === null ? null : (this.byId.get(Number(id)) ?? null)
  }

  getActivityTargetById(activityId: number | string, targetId: number): ActivityTargetConfig | null {
    return this.getActivityByActivityId(activityId)?.atarget.find(({ id }) => id === targetId) ?? null
  }

  // ── the hub ──

  readonly getClientActivityListShow = clientTabs
  readonly getClientActivityRedPointById = clientRedPointsOf

  getActivityListShow(): ActivityConfig[] {
    return this.list.filter(isListed)
  }

  /**
   * Looks through the whole list, not only the activities that pass `isListed`.
   */
  isActivityOpen(): boolean {
    const counts = ({ recharge }: ActivityConfig) => recharge <= 0 || service('exchange').canPay
    return DATA.UserData.FunctionOn(FunctionKey.activity) && this.list.some(counts)
  }

  isActivityBoss(id: number | string): boolean {
    return Number(id) === BOSS_ACTIVITY
  }

  getActivityRedPointNumById(id: number | string): number {
    const activity = this.getActivityByActivityId(id)
    return activity ? redPointsOf(activity) : 0
  }

  /**
   * Returns true when it has opened the hub, on the tab of the seven-day reward.
   */
  checkPopUpSevenDayReward(): boolean {
    const waits = DATA.UserData.CheckHaveSevenDayReward() && DATA.UserData.FunctionOn(FunctionKey.Seven_Day)
    if (waits) UI.OpenUI('ActivityPanel', { activityId: FakeActivityId.SevenDayReward })
    return waits
  }

  // ── claims and ranks ──

  /** `done` runs only when the claim brought a reward, `settled` however it ends. */
  getActivityReward(aid: number, tid: number, done?: () => void, settled?: () => void): void {
    // `settled` runs first, even without data. `done` runs last, so it finds the target's new
    // state already stored.
    NET.send(RequestId.GET_ACTIVITY_REWARD, { aid, tid }, ({ data }) => {
      settled?.()
      if (data) this.takeClaim(data)
      if (data?.reward) done?.()
    })
  }

  /** Applies a reply that brings a whole activity, and shows its reward. */
  takeActivityClaim({ activity, reward }: ActivityClaim): void {
    this.UpdateActivityData(activity)
    if (reward) UI.OpenUI('CommonRewardPanel', { serverReward: reward })
    // `UpdateActivityData` announces nothing, so the red points are told here. No MVC message goes
    // out.
    EVENT.emit(EventId.ACTIVITY_ICON_UPDATE)
  }

  /** Applies a reply that brings a target's state, and shows its reward. */
  takeClaim(reply: Partial<TargetChange>): void {
    this.activityStateUpdate(reply)
    if (reply.reward) UI.OpenUI('CommonRewardPanel', { serverReward: reply.reward })
  }

  openActivityRank(aid: number): void {
    const activity = this.getActivityByActivityId(aid)
    const first = activity?.atarget[0]
    // The ranking is asked for by the first target's type, so an activity without targets opens
    // nothing.
    if (!first) return
    const [title, counted] = [LOCAL.getText(activity.name), LOCAL.getText(first.targetTypeTittle)]
    NET.send(RequestId.GET_ACTIVITY_RANK, { aid, ttype: first.targetType, start: 0, end: 99 }, ({ data }) => {
      if (data) UI.OpenUI('ActivityRankPanel', data.list ?? [], title, counted)
    })
  }

  getActivityValentineRankData(aid: number): void {
    // Opens no panel: the ranks go out as a message, with an empty array if the reply has no list.
    NET.send(RequestId.GET_ACTIVITY_RANK, { aid, ttype: 0, start: 0, end: 9 }, ({ data }) => {
      if (data) send(Names.MVC_ACTIVITY_VALENTINE_MINI_RANK, data.list ?? [])
    })
  }

  openActivityDetail(aid: number): void {
    if (!this.getActivityByActivityId(aid)?.atarget.length) return
    NET.send(RequestId.GET_ACTIVITY_REWARD_RANK, { aid }, ({ data }) => {
      if (data) UI.OpenUI('ActivityDeatilPanel', aid, data)
    })
  }

  // ── exchanges ──

  getExchangeActivityConfigById(targetId: number | string): RowOf<'convert'> | undefined {
    return TABLE.getTableDataById('convert', targetId)
  }

  /**
   * Keeps the targets whose `convert` row has a "|" in `needItem`. A missing row becomes the text
   * "undefined" and drops out. `filter` makes a new array, so sorting it leaves the order of
   * `atarget` alone.
   */
  getExchangeActivityShowArr(aid: number | string): ActivityTargetConfig[] {
    const hasPrice = ({ id }: ActivityTargetConfig) =>
      String(this.getExchangeActivityConfigById(id)?.needItem).includes('|')
    return (this.getActivityByActivityId(aid)?.atarget ?? []).filter(hasPrice).sort((a, b) => a.id - b.id)
  }

  requestExchangeActivity(
    aid: number,
    tid: number,
    convertNum: number,
    done?: () => void,
    settled?: () => void,
  ): void {
    // A trade that is held back still calls `settled`, so the caller isn't left waiting, but never
    // `done`. The key of activity and target must be the same here and in `send`.
    if (this.trades.holdsBack([aid, tid])) return settled?.()
    const answered = ({ data }: Reply<ReplyOf<'GET_CONVERT_REWARD'>>) => {
      settled?.()
      if (!data) return
      this.takeClaim(data)
      done?.()
    }
    this.trades.send(RequestId.GET_CONVERT_REWARD, { aid, tid, convertNum }, answered, [aid, tid])
  }

  /** Opens the hub on the exchange activity that is running. */
  openExchangeActivity(): void {
    // The list runs from the highest priority down, so of several exchange activities the one with
    // the lowest priority is taken. Without one the hub gets no tab and selects its first.
    const exchange = this.getActivityListShow().findLast(({ type }) => type === EXCHANGE_TYPE)
    UI.OpenUI('ActivityPanel', exchange && { activityId: exchange.id })
  }
}

/** The share service answers this question at once. */
function canShareDaily(): boolean {
  // Works only because the callback runs before `return`; an answer that came later would leave
  // this false.
  let can = false
  service('share').LumShareSDKGetShareType(LumSharePoint.SP_ActivityEveryReward, SHARES_ONLY, type => {
    can = type !== ILumShareType.sharetype_None
  })
  return can
}
