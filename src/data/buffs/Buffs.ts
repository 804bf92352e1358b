import { eachEntry, type LoginSteps } from '../store'
import { BuffPool } from './BuffPool'

type Data = Record<string, any>

export class Buffs {
  readonly Buff = new BuffPool()

  UpdateBuffs(list?: Data[] | null): void {
    eachEntry(list, 'updateBuffs::data', buff => this.UpdateBuff(buff))
  }

  UpdateBuff(buff?: Data | null): void {
    this.Buff.UpdateData(buff)
  }

  UpdateStates(list?: Data[] | null): void {
    eachEntry(list, 'updateState::data', state => this.UpdateState(state))
  }

  UpdateState(state?: Data | null): void {
    this.Buff.UpdateState(state)
  }

  static readonly login: LoginSteps = {
    // An effect whose last source has ended is missing in these lists.
    buffs: (user, list) => {
      if (list) user.Buff.dropBuffs()
      user.UpdateBuffs(list)
    },
    user_states: (user, list) => {
      if (list) user.Buff.dropStates()
      user.UpdateStates(list)
    },
  }
}
