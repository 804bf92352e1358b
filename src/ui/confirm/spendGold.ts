import { LOCAL } from '@/core/local'
import { DATA } from '@/data'
import { withService } from '@/framework/service'
import { CONFIRM } from './Questions'

/** Whether the player has so much gold. If not, he is shown how to get more. */
export function hasGold(price: number): boolean {
  if (DATA.UserData.Resource.Gold >= price) return true
  withService('freeGold', offer => offer.ShowView())
  return false
}

/** Runs `pay` once the player has agreed to the price, or at once when he has asked not to be asked again. */
export function confirmGold(
  price: number,
  owner: object,
  pay: () => void,
  question = 'public306',
  title = '100114',
): void {
  const { UserData } = DATA
  if (price <= 0 || !UserData.ConfirmCostGold) return pay()
  const agree = (isMarked: boolean) => {
    if (isMarked) UserData.ConfirmCostGold = false
    pay()
  }
  CONFIRM.ShowView(LOCAL.getText(question, price), LOCAL.getText(title), owner, agree, null, '', '', true)
}
