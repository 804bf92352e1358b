import type { GameDefine } from '@/core/const'
import { findService } from '@/framework/service'
import { eachEntry, type LoginSteps } from '../store'

interface Switch {
  key: string
  open: unknown
}

/** What the server has switched on for this player. Only a login changes it. */
export class Switches {
  private switches = new Map<string, unknown>()
  private abSwitches = new Map<string, unknown>()

  UpdateSwitchs(list?: Switch[] | null): void {
    this.switches = read(list, 'updateSwitchs::data')
    if (list) findService('platform')?.setSwitchs(Object.fromEntries(this.switches))
  }

  UpdateABSwitchs(list?: Switch[] | null): void {
    this.abSwitches = read(list, 'updateABSwitchs::data')
  }

  FunctionOn(key: GameDefine.FunctionKey): boolean {
    return isOn(this.switches.get(key))
  }

  /** For the group that the player is in. */
  ABFunctionOn(key: string): boolean {
    return isOn(this.abSwitches.get(key))
  }

  static readonly login: LoginSteps = {
    switchs: (user, list) => user.UpdateSwitchs(list),
    abtest: (user, list) => user.UpdateABSwitchs(list),
  }
}

function read(list: Switch[] | null | undefined, place: string): Map<string, unknown> {
  const switches = new Map<string, unknown>()
  eachEntry(list, place, ({ key, open }) => switches.set(key, open))
  return switches
}

/** True, 1 and "1" are on. */
const isOn = (open: unknown) => Number(open ?? 0) === 1
