import type { GameDefine } from '@/core/const'
import { LOCAL } from '@/core/local'
import { DATA } from '@/data'
import { UI } from '@/ui'

/** Whether a tile's feature is switched on; if not, tells the player so. */
export function isSwitchedOn(key: GameDefine.FunctionKey): boolean {
  const isOn = DATA.UserData.FunctionOn(key)
  if (!isOn) UI.ShowTips(LOCAL.getText('110015'))
  return isOn
}
