import type { QuantityChoice } from '@/features/shop/ItemNumSelectComponent'
import { UI } from '@/ui'
import { agreeInPanel } from '../confirm/spendGold'

/** Lets the player choose how many of a good he buys, in whichever shop. */
export function chooseCount(choice: Omit<QuantityChoice, 'isShopBuy' | 'pay'>): void {
  agreeInPanel(pay => UI.OpenUI('ItemNumSelectPanel', { isShopBuy: true, ...choice, pay }))
}
