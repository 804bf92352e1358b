import type { StandInApp } from '@/platform/app/StandInApp'
import type { Game } from '../Game'

export const storeOf = (game: Game) => (game.device.native as StandInApp).store

/** Taps a buy button and then "Pay" on the store's sheet, and waits for the confirmation. */
export async function buy(game: Game, button: string): Promise<void> {
  game.tap(button)
  await game.wait(0.7)
  game.tap('StoreSheet/pay')
  await game.wait(1)
}

/** Opens the gift shop from the main screen on a tab, such as "BASE_GIFT". */
export async function openShop(game: Game, tab: string): Promise<void> {
  game.tap('giftShopNode')
  await game.wait(1)
  const shop = game.client.service('ui').getUIByUIData('GiftShopPanel')!
  const strip = shop
    .getComponentsInChildren(game.client.engine.ScrollView)
    .find(list => list.horizontal && list.content?.find(tab))!
  const cell = strip.content!.find(tab)!
  strip.scrollTo({ x: Math.min(cell.x - cell.width / 2, strip.maxOffset.x) })
  game.tap(`tabs/${tab}`)
  await game.wait(1)
}
