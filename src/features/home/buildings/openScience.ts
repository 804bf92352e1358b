import { GameDefine } from '@/core/const'
import { DATA } from '@/data'
import { tip, UI } from '@/ui'

/** Opens the research screen. False, with a tip, while the server has research switched off. */
export function openScience(): boolean {
  const isOn = DATA.UserData.FunctionOn(GameDefine.FunctionKey.Science)
  if (isOn) UI.OpenUI('SciencePanel')
  else tip('100086')
  return isOn
}
