/*
 * Takes the server's permanent and temporary effects, whole lists as well as single ones, into one
 * shared BuffPool, which does the summing.
 */
import type { Buff, StateRecord } from '#/protocol/player'
import { eachEntry, type LoginSteps } from '../store'
import { BuffPool } from './BuffPool'

export class Buffs {
  readonly Buff = new BuffPool()

  UpdateBuffs(list?: Buff[] | null): void {
    eachEntry(list, 'updateBuffs::data', buff => this.UpdateBuff(buff))
  }

  UpdateBuff(buff?: Buff | null): void {
    this.Buff.UpdateData(buff)
  }

  UpdateStates(list?: StateRecord[] | null): void {
    eachEntry(list, 'updateState::data', state => this.UpdateState(state))
  }

  UpdateState(state?: StateRecord | null): void {
    this.Buff.UpdateState(state)
  }

  static readonly login: LoginSteps = {
    // An effect whose last source has ended is missing in these lists.
    buffs: (user, list) => {
      // Only a list that came empties the pool, and an empty list does so too; a login without one
      // keeps the known effects.
      if (list) user.Buff.dropBuffs()
      user.UpdateBuffs(list)
    },
    user_states: (user, list) => {
      if (list) user.Buff.dropStates()
      user.UpdateStates(list)
    },
  }
}
