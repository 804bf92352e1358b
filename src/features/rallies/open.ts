import { GameDefine } from '@/core/const'
import { LOCAL } from '@/core/local'
import { DATA } from '@/data'
import type { Rally } from '@/data/alliance'
import { UI } from '@/ui'

function whenSwitchedOn(open: () => void) {
  if (DATA.UserData.FunctionOn(GameDefine.FunctionKey.AlliacneAssemlby)) open()
  else UI.ShowTips(LOCAL.getText('100349'))
}

export const showRallyList = (): void => whenSwitchedOn(() => UI.OpenUI('AllianceAssemlbyPanel'))

export const showRally = (rally: Rally): void =>
  whenSwitchedOn(() => UI.OpenUI('AllianceAssemlbyDetailPanel', rally))
