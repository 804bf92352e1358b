import { LOCAL } from '@/core/local'
import { DATA } from '@/data'
import { withService } from '@/framework/service'
import { NET } from '@/net'
import { askUnlessSilenced } from './askUnlessSilenced'

/** Whether the player has this much gold. If not, opens the offer of ways to get more. */
export function hasGold(price: number): boolean {
  if (DATA.UserData.Resource.Gold >= price) return true
  withService('freeGold', offer => offer.ShowView())
  return false
}

/**
 * Runs `pay` with the price to which the player has agreed. `ask` shows it to him: once more if it has risen under the
 * question, as he has bought on another phone. While an earlier purchase may still be on its way, he is told so and not
 * asked. It also serves what is paid or given in something other than gold.
 */
export function agreeOnPrice(
  price: () => number,
  ask: (price: number, agree: () => void) => void,
  pay: (price: number) => void,
): void {
  if (NET.isPaying()) return
  const shown = price()
  let isAsked = false
  ask(shown, () => {
    if (NET.isPaying()) return
    if (price() > shown) {
      if (hasGold(price())) agreeOnPrice(price, ask, pay)
    } else if (isAsked) NET.asPayment(() => pay(shown))
    // Who has silenced the question agrees inside of `ask`: he may buy one thing right after the other.
    else pay(shown)
  })
  isAsked = true
}

/**
 * For the button of a panel that takes the place of the question, such as the choice of how many: it shows the price. Whoever
 * opens the panel asks `NET.isPaying()` first.
 */
export function payAsShown(pay: () => void): void {
  if (!NET.isPaying()) NET.asPayment(pay)
}

/**
 * Runs `pay` after the player agrees to the price, or at once if there is none or he has turned the prompt off. `price`
 * reads it from the store: it may rise while he is asked.
 */
export function confirmGold(
  price: () => number,
  owner: object,
  pay: (price: number) => void,
  question = 'public306',
  title = '100114',
): void {
  const ask = (shown: number, agree: () => void) => {
    if (shown <= 0) agree()
    else askUnlessSilenced('ConfirmCostGold', LOCAL.getText(question, shown), owner, agree, { title })
  }
  agreeOnPrice(price, ask, pay)
}
