import { NBattleStates } from '@/core/const/battle'
import { DATA } from '@/data'
import { tip, UI } from '@/ui'
import { coverBriefly } from '@/ui/base'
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
  coverBriefly(UI.topLayer)
  return true
}

/** Wraps a later step of a start, which must not run when the screen has closed or shows another battle by then. */
export function whileOpen<Args extends unknown[]>(step: (...args: Args) => unknown): (...args: Args) => void {
  const setup = DATA.CurBattleData
  return (...args) => {
    if (facade.active && DATA.CurBattleData === setup) step(...args)
  }
}

/** After a request that has failed. */
export function editAgain(): void {
  NBattleModel.instance.state = NBattleStates.SELECT
}
