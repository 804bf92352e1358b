import { EventId, MvcMsgs } from '@/core/const'
import { SETTING } from '@/core/const/settings'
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
    const reached = numberOr(this.Level, level, 'level')
    const changed = this.Level !== 0 && this.Level !== reached
    if (changed) {
      EVENT.emit(EventId.PlayerLevelUp, reached)
      MvcMsgs.send(MvcMsgs.Names.LEVELUP_SUCCESS)
    }
    this.Level = reached
    this.Exp = numberOr(this.Exp ?? 0, exp, 'exp')
    if (changed) EVENT.emit(EventId.PlayerLevelUpUpdate)
    EVENT.emit(EventId.PlayerLevelUpUpdateEnd)
    if (changed) findService('alliance')?.checkPushAllianceFakeGift()
    findService('share')?.lum_doUserInfoUpdate()
  }

  /**
   * Stores a login's level. If it has changed while the player was away, all listeners hear of it before it is stored,
   * unlike after a push: what shows the level is drawn anew once the login has ended.
   */
  private takeLevel(level: number): void {
    if (this.Level !== 0 && this.Level !== level) {
      EVENT.emit(EventId.PlayerLevelUp, level)
      EVENT.emit(EventId.PlayerLevelUpUpdate)
      MvcMsgs.send(MvcMsgs.Names.LEVELUP_SUCCESS)
    }
    this.Level = level
  }

  getMaxLevel(): number {
    return setting(SETTING.topLevel, 100)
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
    level: (user, level) => level && user.takeLevel(level),
    exp: (user, exp) => (user.Exp = exp ?? user.Exp),
    pop: (user, _, reply) => user.UpdatePeople(reply),
  }
}
