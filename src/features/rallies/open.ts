import type { Rally } from '#/protocol/rallies'
import { GameDefine } from '@/core/const'
import { DATA } from '@/data'
import { tip, UI } from '@/ui'

/** Opens a rally's detail, unless rallies are switched off. */
export function showRally(rally: Rally): void {
  if (DATA.UserData.FunctionOn(GameDefine.FunctionKey.AlliacneAssemlby))
    UI.OpenUI('AllianceAssemlbyDetailPanel', rally)
  else tip('100349')
}
