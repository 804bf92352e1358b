import { isSameDayStampS } from '@/core/tools/time/dates'
import { service } from '@/framework/service'
import { RequestId } from '@/net/ids'
import { DATA } from '../clock'
import type { LoginSteps, UserData } from '../store'

/** In the order in which the settings list them. */
export const PUSHES = ['CoinCollect', 'BeScouted', 'BeAttacked', 'AllianceChat', 'PersonalChat'] as const
type PushSwitches = Record<string, number>

/** The questions with the box "Don't ask again today". */
export type DailyQuestion =
  | 'ConfirmCostGold'
  | 'ConfirmDelHelp'
  | 'NotCheckGetEnable'
  | 'NotNoticeLessRob'
  | 'SHOW_ARMY_CANCEL_TIP'
  | 'SHOW_IMM_UP_TIP'
  | 'SharkMoneyTreeLevelTip'
  | 'ShowOverLevelTips'

const SILENCED = 'notToday_'

/** The player's settings for notifications and confirmation prompts. */
export class Consents {
  private pushSwitches: PushSwitches = {}

  // ── questions that the player doesn't want to hear again today ──

  isSilenced(this: UserData, question: DailyQuestion): boolean {
    return isSameDayStampS(this.getLocalData(SILENCED + question, 0))
  }

  /** The device remembers it until the server's next day. */
  silence(this: UserData, question: DailyQuestion): void {
    this.setLocalData(SILENCED + question, DATA.ServerTime)
  }

  // ── notifications ──

  /** The notifications: 1 or 0 for each. */
  get PushSwitches(): PushSwitches {
    for (const push of PUSHES) this.pushSwitches[push] ??= 1
    return this.pushSwitches
  }

  /** The switch changes when the server has accepted it. `settled` runs however the request ends. */
  togglePushSwitch(key: string, settled: () => void): void {
    const pushSwitch = { ...this.PushSwitches, [key]: this.PushSwitches[key] === 1 ? 0 : 1 }
    service('net').send(RequestId.SyncPushSwitch, { pushSwitch }, ({ ok }) => {
      if (ok) this.pushSwitches = pushSwitch
      settled()
    })
  }

  static readonly login: LoginSteps = {
    pushSwitch: (user, switches) => (user.pushSwitches = switches || user.pushSwitches),
  }
}
