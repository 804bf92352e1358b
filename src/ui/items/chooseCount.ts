import type { QuantityChoice } from '@/features/shop/ItemNumSelectComponent'
import { NET } from '@/net'
import { UI } from '@/ui'

/** Lets the player choose how many of a good he buys, in whichever shop. */
export function chooseCount(choice: Omit<QuantityChoice, 'isShopBuy'>): void {
  if (!NET.isPaying()) UI.OpenUI('ItemNumSelectPanel', { isShopBuy: true, ...choice })
}
