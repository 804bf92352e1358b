/*
 * Tells the type checker which services the battle feature offers and under which names. The
 * imports are types only, so this loads none of the modules it names and registers nothing.
 */
import type { BattleDisplayObjects } from './display/NBattleDisplayObjectFacade'
import type { NBattleFactory } from './display/NBattleFactory'
import type { NBattleModel } from './formation/NBattleModel'
import type { marchSetup } from './marchSetup'
import type { NBattleController } from './messages/NBattleController'
import type { NBattleArmyView } from './replay/NBattleArmyView'
import type { PvPBattleController, replay } from './replay/PvPBattleController'
import type { battle } from './start/setUp'

/**
 * Merges with the framework's own interfaces, so a name added here must not already stand there
 * with another type.
 */
declare module '@/framework/service' {
  interface LazyServices {
    battle: typeof battle
    /** Plays the report of a mail on the battle screen. */
    battleReplay: typeof replay
  }
  interface Services {
    marchSetup: typeof marchSetup
    battleView: BattleDisplayObjects
    battleFactory: NBattleFactory
    battleFormation: NBattleModel
    battleSteps: NBattleController
    battleShots: NBattleArmyView
    battleReports: PvPBattleController
  }
}
