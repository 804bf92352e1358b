/*
 * Keeps whole-number counts for the player and fills them in two ways. A login runs the steps in
 * `login`, which store values without telling anyone. A push goes through `UpdateUserCommonData`,
 * which walks the `PUSHED` table and emits an event for the rows that name one. The remaining
 * methods overwrite a single count with the number they are handed.
 */
import { EventId } from '@/core/const'
import { EVENT } from '@/framework/events'
import { NumUtil, Obj } from '@/framework/tool'
import type { LoginSteps } from '../store'

/** Counts of the player's actions that have a limit or a rising price. */
export class Counters {
  /** Areas at sea and on land. */
  AreaUnLockNum = 0
  AreaLandUnLockNum?: number
  /** Military rank challenges left. */
  MilitaryChallengeNum?: number
  /** Moves of the city to another world. */
  ProviceTimes = 0
  ChangeNameTimes = 0
  ChangegenderTimes = 0
  TimeLimitShopFreeRefresh = 0
  TimeLimitShopTotalRefresh = 0
  SubWxPubAcctReward = 0
  FavWxReward = 0
  /** Searches for a rally boss left. */
  Rally_boss_search = 0

  /** Takes the counters that the push carries. */
  UpdateUserCommonData(data: Record<string, unknown>): void {
    // Each count is stored before its own event, but later rows still wait: with `unlockArea`
    // "12.5" and `unlockLand` 3, listeners first see 12 beside the old land count, then 12 and 3.
    for (const [key, member, event] of PUSHED) {
      // A zero gets through and is stored; only a missing or empty value leaves the count as it
      // was.
      if (Obj.isEmpty(data[key]) || data[key] === '') continue
      this[member] = NumUtil.toInt(data[key])
      if (event) EVENT.emit(event)
    }
  }

  UpdateProviceTimes(times: number): void {
    this.ProviceTimes = times
  }

  UpdateChangeNameTimes(times: number): void {
    this.ChangeNameTimes = times
  }

  UpdateChangegenderTimes(times: number): void {
    this.ChangegenderTimes = times
  }

  static readonly login: LoginSteps = {
    unlockArea: (user, value) => (user.AreaUnLockNum = NumUtil.toInt(value)),
    unlockLand: (user, value) => (user.AreaLandUnLockNum = NumUtil.toInt(value)),
    challengeNum: (user, value) => (user.MilitaryChallengeNum = NumUtil.toInt(value)),
    updateProvice: (user, value) => (user.ProviceTimes = NumUtil.toInt(value)),
    changeUserNameTimes: (user, value) => (user.ChangeNameTimes = NumUtil.toInt(value)),
    changeUserGenderTimes: (user, value) => (user.ChangegenderTimes = NumUtil.toInt(value)),
    subWxPubAcctReward: (user, value) => (user.SubWxPubAcctReward = NumUtil.toInt(value)),
    favWx: (user, value) => (user.FavWxReward = NumUtil.toInt(value)),
    timeLimitShopFreeRefresh: (user, value) => (user.TimeLimitShopFreeRefresh = NumUtil.toInt(value)),
    timeLimitShopTotalRefresh: (user, value) => (user.TimeLimitShopTotalRefresh = NumUtil.toInt(value)),
    // A reply without this value keeps the former count.
    rally_boss_search: (user, value) => (user.Rally_boss_search = value ?? user.Rally_boss_search),
  }
}

/**
 * Key in the push, member that takes it, event to emit or null. The order of rows is the order of
 * the events.
 */
const PUSHED = [
  ['unlockArea', 'AreaUnLockNum', EventId.UpdateUnlockOcean],
  ['unlockLand', 'AreaLandUnLockNum', EventId.UpdateUnlockOcean],
  ['updateProvice', 'ProviceTimes', EventId.UpdateProviceTimes],
  ['changeUserNameTimes', 'ChangeNameTimes', null],
  ['changeUserGenderTimes', 'ChangegenderTimes', null],
  ['timeLimitShopFreeRefresh', 'TimeLimitShopFreeRefresh', null],
  ['timeLimitShopTotalRefresh', 'TimeLimitShopTotalRefresh', null],
] as const
