import { GameDefine } from '@/core/const'

import { MarchState } from '@/core/world'
import { DATA } from '@/data'
import type { Rally } from '@/data/alliance'
import { sameId } from '@/data/store'
import { tip, UI } from '@/ui'
import { isAgainstUs } from './rules'

/** Opens a rally's detail, unless rallies are switched off. */
export function showRally(rally: Rally): void {
  if (DATA.UserData.FunctionOn(GameDefine.FunctionKey.AlliacneAssemlby))
    UI.OpenUI('AllianceAssemlbyDetailPanel', rally)
  else tip('100349')
}

/** Whether there is still a reason to announce the rally: one can join it, or it comes for the player's side. */
export function isTimely({ teamId }: Rally): boolean {
  const rally = DATA.UserData.AllianceAssemlbyDatas.find(one => sameId(one.teamId, teamId))
  return rally !== undefined && (rally.marchState !== MarchState.MARCHING || isAgainstUs(rally))
}
