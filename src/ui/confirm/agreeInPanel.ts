import { agreeOnPrice } from './spendGold'

/** Pays for what the player has chosen, unless an earlier payment is still on its way. */
export type Pay = (payment: () => void) => void

/**
 * Does what `agreeOnPrice` does for a panel that takes the place of the question, such as the choice of how many. The panel
 * keeps its price up to date, and pays through what `open` hands it.
 */
export function agreeInPanel(open: (pay: Pay) => void): void {
  let payment = () => {}
  const ask = (_: number, agree: () => void) =>
    open(chosen => {
      payment = chosen
      agree()
    })
  agreeOnPrice(
    () => 0,
    ask,
    () => payment(),
  )
}
