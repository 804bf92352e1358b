import type { GameDefine } from '@/core/const'

import { DATA } from '@/data'
import { tip } from '@/ui'

/** Whether a tile's feature is switched on; if not, tells the player so. */
export function isSwitchedOn(key: GameDefine.FunctionKey): boolean {
  const isOn = DATA.UserData.FunctionOn(key)
  if (!isOn) tip('110015')
  return isOn
}
