import { GameDefine } from '@/core/const'
import { DATA } from '@/data'
import { tip, UI } from '@/ui'

/**
 * Opens the research screen; `alone` closes all other panels first. False, with a tip, while the server has research
 * switched off.
 */
export function openScience({ alone = false } = {}): boolean {
  if (!DATA.UserData.FunctionOn(GameDefine.FunctionKey.Science)) {
    tip('100086')
    return false
  }
  if (alone) UI.CloseAllUI()
  UI.OpenUI('SciencePanel')
  return true
}
