import { GameDefine } from '@/core/const'
import { DATA } from '@/data'
import { tip, UI } from '@/ui'

/** Opens the research screen. False, with a tip, while the server has research switched off. */
export function openScience(): boolean {
  if (!DATA.UserData.FunctionOn(GameDefine.FunctionKey.Science)) {
    tip('100086')
    return false
  }
  UI.OpenUI('SciencePanel')
  return true
}
