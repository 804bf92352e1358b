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

/**
 * Runs `pay` after the player confirms the price, or at once if the player has turned the prompt off. A price that climbs
 * is given as a function: if it has risen under the question, as he has bought on another phone, he is asked anew.
 */
export function confirmGold(
  price: number | (() => number),
  owner: object,
  pay: () => void,
  question = 'public306',
  title = '100114',
): void {
  const current = () => (typeof price === 'function' ? price() : price)
  const shown = current()
  if (shown <= 0) return pay()
  const agree = () => {
    if (current() <= shown) pay()
    else if (hasGold(current())) confirmGold(price, owner, pay, question, title)
  }
  askUnlessSilenced('ConfirmCostGold', LOCAL.getText(question, shown), owner, agree, { title })
}
