import { vi } from 'vitest'
import type { StandInApp } from '@/platform/app/StandInApp'
import type { Game } from '../Game'

/** Packs of 60 and of 300 gold. */
export const [SMALL, LARGE] = [1, 2] as const

export const goldOf = (game: Game) => game.client.DATA.UserData.Resource.Gold
export const purchases = (game: Game) => game.onServer.ledgerOf(game.player).map(({ offerId }) => offerId)
/** What an iPhone keeps until the server has confirmed it. */
export const storedOrder = (game: Game) => game.device.storage.get(`vorq_CurrentPayOrder_${game.player.uid}`)

export const storeOf = (game: Game) => (game.device.native as StandInApp).store

export async function tap(game: Game, target: string, seconds = 0.5): Promise<void> {
  game.tap(target)
  await game.wait(seconds)
}

/** Orders an offer, up to the store's sheet. */
export async function order(game: Game, id: number = SMALL): Promise<void> {
  game.client.service('exchange').payByExchangeId(id)
  await game.wait(0.5)
  if (game.isOpen('ChoosePayChannel')) await tap(game, 'alipay')
}

export async function pay(game: Game, id: number = SMALL): Promise<void> {
  await order(game, id)
  await tap(game, 'StoreSheet/pay')
}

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

/** The platform has taken the money, and what the client then sends is lost. */
export const loseReport = (game: Game) =>
  vi.spyOn(game.client.service('net'), 'send').mockImplementation(() => {})
