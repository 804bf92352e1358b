/*
 * Buys the first pack in a real browser, from the charge button through the store to the claim,
 * and compares the gold before and after.
 */
import { afterAll, beforeAll, expect, test } from 'vitest'
import { GamePage } from './GamePage'
import { Islander } from './Islander'

let game: GamePage
beforeAll(async () => {
  game = await GamePage.begin()
})
afterAll(() => game?.end())

test('the first pack is paid in the store and arrives', async () => {
  const me = new Islander(game)
  await game.open()
  await me.comesHome()
  const { gold } = await me.owns()
  await me.press('firstChargeNode')
  await game.wait(1)
  await me.press('firstChargeBenefitPanel/charge')
  await me.press('StoreSheet/pay')
  // The payment itself must raise the gold; the exact sum is checked after the claim.
  await me.sees(now => now.gold > gold, 'got his gold')
  await me.press('Claim')
  expect((await me.owns()).gold).toBe(gold + 60)
})
