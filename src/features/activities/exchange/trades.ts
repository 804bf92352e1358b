import { DATA } from '@/data'
import { NET } from '@/net'
import { UI } from '@/ui'
import type { Trade } from './ExchangeNumSelectComponent'

export interface Cost {
  itemId: number
  price: number
}

/** Reads the `needItem` of a row of "convert": "item|count,item|count". */
export const costsIn = (needItem: string): Cost[] =>
  String(needItem)
    .split(',')
    .map(part => part.split('|').map(Number))
    .flatMap(([itemId, price]) => (itemId && price ? { itemId, price } : []))

/** How often the player's items pay the cost. */
export const timesAffordable = ({ itemId, price }: Cost): number =>
  Math.floor(DATA.UserData.getItemAmount(itemId) / price)

/** Lets the player choose how often to make an exchange. */
export function chooseTimes(trade: Trade): void {
  if (!NET.isPaying()) UI.OpenUI('ActivityExchangeSelectPanel', trade)
}
