import { service } from '@/framework/service'
import { RequestId } from '@/net/ids'
import type { LoginSteps } from '../store'

/** In the order in which the settings list them. */
export const PUSHES = ['CoinCollect', 'BeScouted', 'BeAttacked', 'AllianceChat', 'PersonalChat'] as const
type PushSwitches = Record<string, number>

/** The player's settings for notifications and confirmation prompts. */
export class Consents {
  /** Whether to confirm spending gold or giving up a unit; the player can turn each off for this run. */
  ConfirmCostGold = true
  ConfirmDelHelp = true
  private pushSwitches: PushSwitches = {}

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
