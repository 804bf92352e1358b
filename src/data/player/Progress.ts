import { EventId, MvcMsgs } from '@/core/const'
import { setting } from '@/core/table'
import { EVENT } from '@/framework/events'
import { findService } from '@/framework/service'
import { type LoginSteps, numberOr } from '../store'

declare module '@/framework/events' {
  interface EventValues {
    PlayerLevelUp: [level: number]
  }
}

/** The player's level and experience. */
export class Progress {
  Level = 0
  Exp?: number
  Power?: number
  People = 0
  PeopleMax = 0

  UpdateLevelAndExp({ level, exp }: { level: number; exp: number }): void {
    const changed = this.reach(numberOr(this.Level, level, 'level'), numberOr(this.Exp ?? 0, exp, 'exp'))
    EVENT.emit(EventId.PlayerLevelUpUpdateEnd)
    if (changed) findService('alliance')?.checkPushAllianceFakeGift()
    findService('share')?.lum_doUserInfoUpdate()
  }

  /** Returns true when the level changed. Listeners of the change still see the old level here. */
  private reach(level: number, exp: number): boolean {
    const changed = this.Level !== 0 && this.Level !== level
    if (changed) {
      EVENT.emit(EventId.PlayerLevelUp, level)
      MvcMsgs.send(MvcMsgs.Names.LEVELUP_SUCCESS)
    }
    this.Level = level
    this.Exp = exp
    if (changed) EVENT.emit(EventId.PlayerLevelUpUpdate)
    return changed
  }

  getMaxLevel(): number {
    return setting(2008, 100)
  }

  UpdatePower({ power }: { power: number }): void {
    this.Power = numberOr(this.Power, power, 'power')
  }

  UpdatePeople({ pop, popLimit }: { pop?: number; popLimit?: number }): void {
    this.People = Math.max(numberOr(this.People, pop ?? 0, 'pop'), 0)
    this.PeopleMax = Math.max(numberOr(this.PeopleMax, popLimit ?? 0, 'popLimit'), 0)
  }

  static readonly login: LoginSteps = {
    star: (user, power) => user.UpdatePower({ power }),
    level: (user, level, { exp }) => level && user.reach(level, exp),
    pop: (user, _, reply) => user.UpdatePeople(reply),
  }
}
