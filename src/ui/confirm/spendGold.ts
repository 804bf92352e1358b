import { LOCAL } from '@/core/local'
import { DATA } from '@/data'
import { host } from '@/engine'
import { withService } from '@/framework/service'
import { NET } from '@/net'
import { askUnlessSilenced } from './askUnlessSilenced'

/** Whether the player has this much gold. If not, opens the offer of ways to get more. */
export function hasGold(price: number): boolean {
  if (DATA.UserData.Resource.Gold >= price) return true
  withService('freeGold', offer => offer.ShowView())
  return false
}

/** When the player last agreed to a price in a question. */
let paidAt = 0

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
  if (NET.isBehind(paidAt)) return
  const shown = price()
  let isAsked = false
  ask(shown, () => {
    if (NET.isBehind(paidAt)) return
    if (price() <= shown) {
      pay(shown)
      // Taken after `pay`, so that the order which it has just sent counts. Who has silenced the question agrees inside of
      // `ask`; he can't be asked the same twice, and may buy one thing right after the other.
      if (isAsked) paidAt = host().now()
    } else if (hasGold(price())) agreeOnPrice(price, ask, pay)
  })
  isAsked = true
}

/** Pays for what the player has chosen, unless an earlier payment is still on its way. */
export type Pay = (payment: () => void) => void

/** `agreeOnPrice` for a panel that takes the place of the question, such as the choice of how many: it shows the price. */
export function agreeInPanel(open: (pay: Pay) => void): void {
  if (NET.isBehind(paidAt)) return
  open(payment => {
    if (NET.isBehind(paidAt)) return
    payment()
    paidAt = host().now()
  })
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
