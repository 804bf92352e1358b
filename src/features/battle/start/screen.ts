import { NBattleStates } from '@/core/const/battle'
import { DATA } from '@/data'
import { type TimeoutHandle, TimerWrap } from '@/framework/component'
import { tip, UI } from '@/ui'
import { NBattleDisplayObjectFacade as facade } from '../display/NBattleDisplayObjectFacade'
import { NBattleModel } from '../formation/NBattleModel'

/** Tells the player why nothing starts. */
export function refuse(textId: string): false {
  tip(textId)
  return false
}

export function closeScreen(alsoConfirm = true): true {
  UI.CloseUI('BattleMainPanel')
  if (alsoConfirm) UI.CloseUI('ConfirmPanel')
  return true
}

/**
 * Wraps a later step of a start, which must not run when the screen has closed or shows another battle by then. `missed`
 * runs in its place.
 */
export function whileOpen<Args extends unknown[]>(
  step: (...args: Args) => unknown,
  missed?: (...args: Args) => unknown,
): (...args: Args) => void {
  const setup = DATA.CurBattleData
  return (...args) => {
    if (facade.active && DATA.CurBattleData === setup) step(...args)
    else missed?.(...args)
  }
}

/** After a request that has failed. */
export function editAgain(): void {
  const model = NBattleModel.instance
  // A late refusal leaves the replay of another start alone.
  if (model.state === NBattleStates.READY) model.state = NBattleStates.SELECT
}

/** Milliseconds. Without an answer by then the player may change his formation, or leave. */
const PATIENCE = 8000
let patience: TimeoutHandle | null = null

/** Locks the formation until its request is answered. */
export function awaitAnswer(): void {
  NBattleModel.instance.state = NBattleStates.READY
  TimerWrap.clearTimeout(patience)
  patience = TimerWrap.setTimeout(whileOpen(editAgain), PATIENCE)
}
