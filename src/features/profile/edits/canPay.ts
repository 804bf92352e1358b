import { LOCAL } from '@/core/local'
import { DATA } from '@/data'
import { UI } from '@/ui'

/** Whether the player has so much gold. If not, a tip says so. */
export function canPay(gold: number): boolean {
  if (DATA.UserData.Resource.Gold >= gold) return true
  UI.ShowTips(LOCAL.getText('100148'))
  return false
}
