import { LOCAL } from '@/core/local'
import { DATA } from '@/data'
import { withService } from '@/framework/service'
import { askUnlessSilenced } from './askUnlessSilenced'

/** Whether the player has this much gold. If not, opens the offer of ways to get more. */
export function hasGold(price: number): boolean {
  if (DATA.UserData.Resource.Gold >= price) return true
  withService('freeGold', offer => offer.ShowView())
  return false
}

/** Runs `pay` after the player confirms the price, or at once if the player has turned the prompt off. */
export function confirmGold(
  price: number,
  owner: object,
  pay: () => void,
  question = 'public306',
  title = '100114',
): void {
  if (price <= 0) pay()
  else askUnlessSilenced('ConfirmCostGold', LOCAL.getText(question, price), owner, pay, { title })
}
