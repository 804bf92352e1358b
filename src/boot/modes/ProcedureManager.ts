/*
 * Holds one object per mode and passes control between them. `Run` ends the mode kept in `last`
 * before it starts the next, and `last` is null when no mode runs, as after the `Run(null)` of a
 * game reset.
 */
import { SOUND } from '@/core/sound'
import { service, singleton } from '@/framework/service'
import { BattleEditorProcedure } from './BattleEditorProcedure'
import { BattleProcedure } from './BattleProcedure'
import { HomeOtherProcedure } from './HomeOtherProcedure'
import { HomeProcedure } from './HomeProcedure'
import { LoginProcedure } from './LoginProcedure'
import { WorldProcedure } from './WorldProcedure'

declare module '@/framework/service' {
  interface Services {
    modes: ProcedureManager
  }
}

export interface Procedure {
  OnStart(): void
  OnEnd(): void
}

/** The game is in one mode at a time: `PROCE.Run(PROCE.World)`. */
export class ProcedureManager {
  readonly Login = new LoginProcedure()
  readonly Home = new HomeProcedure()
  readonly Battle = new BattleProcedure()
  readonly BattleEditor = new BattleEditorProcedure()
  readonly World = new WorldProcedure()
  readonly HomeOther = new HomeOtherProcedure()
  private last: Procedure | null = null

  static getInst(): ProcedureManager {
    return service('modes')
  }

  /** Switches to the mode; passing the current mode restarts it. */
  Run(proce: Procedure | null): void {
    // Comes before `OnStart`, where a mode such as World starts its own music, which would
    // otherwise be silenced at once.
    SOUND.stopAll()
    this.last?.OnEnd()
    // Cleared before the null check, so that the next `Run` after `Run(null)` doesn't end the same
    // mode twice.
    this.last = null
    if (!proce) return
    this.last = proce
    proce.OnStart()
  }

  purge(): void {
    this.last?.OnEnd()
  }
}

export const PROCE = singleton('modes', () => new ProcedureManager())
