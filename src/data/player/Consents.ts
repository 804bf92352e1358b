import { service } from '@/framework/service'
import { RequestId } from '@/net/ids'
import type { LoginSteps } from '../store'

/** In the order in which the settings list them. */
export const PUSHES = ['CoinCollect', 'BeScouted', 'BeAttacked', 'AllianceChat', 'PersonalChat'] as const
type PushSwitches = Record<string, number>

/** The questions that a tick in their box silences, until the store is made anew: at each start and game reset. */
type QuestionOfStore = 'ConfirmCostGold' | 'ConfirmDelHelp' | 'SharkMoneyTreeLevelTip'

/** Those that it silences until the client starts anew, for every player who logs in until then. */
const QUESTIONS_OF_RUN = [
  'BuyConfirm',
  'NotCheckGetEnable',
  'NotNoticeLessRob',
  'SHOW_ARMY_CANCEL_TIP',
  'SHOW_IMM_UP_TIP',
  'ShowOverLevelTips',
] as const

export type OptionalQuestion = QuestionOfStore | (typeof QUESTIONS_OF_RUN)[number]

const silencedForRun = new Set<OptionalQuestion>()

/** The player's settings for notifications and confirmation prompts. */
export class Consents {
  private pushSwitches: PushSwitches = {}
  private readonly silenced = new Set<OptionalQuestion>()

  // ── questions that the player doesn't want to hear again for now; the device stores none of it ──

  isSilenced(question: OptionalQuestion): boolean {
    return this.silenced.has(question) || silencedForRun.has(question)
  }

  silence(question: OptionalQuestion): void {
    const isOfRun = (QUESTIONS_OF_RUN as readonly string[]).includes(question)
    const marks = isOfRun ? silencedForRun : this.silenced
    marks.add(question)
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
