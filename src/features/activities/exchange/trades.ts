import { DATA } from '@/data'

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
