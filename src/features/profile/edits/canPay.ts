import { DATA } from '@/data'
import { tip } from '@/ui'

/** Whether the player has so much gold. If not, a tip says so. */
export function canPay(gold: number): boolean {
  if (DATA.UserData.Resource.Gold >= gold) return true
  tip('100148')
  return false
}
