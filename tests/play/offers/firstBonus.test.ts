/*
 * Buys something, lets days pass before or after, and then collects the bonus for the first
 * purchase. The button on the main screen has to outlast the sign-in gift and the end of the
 * offers until the bonus is taken, and go a day later.
 */
import { expect, test } from 'vitest'
import { ITEM } from '#/content/tables/goods/ids'
import { type Game, play } from '#/tests/play'
import { LARGE, pay } from './buying'

/** A pack that is no gold. */
const WORKSHOP_CRATE = 8002

const boxes = (game: Game) => game.client.DATA.UserData.getItemAmount(ITEM.treasureBox)

test.each([
  // The day's gift still waits, and holds back other offers.
  { offer: LARGE, boughtAfter: 3, claimedAfter: 0 },
  { offer: WORKSHOP_CRATE, boughtAfter: 0, claimedAfter: 30 },
])('the bonus for the first purchase waits as long as it takes: %o', async times => {
  const game = await play({ player: 'finished' })
  // Zero means that no day passes, and the button is then there from the start.
  if (times.boughtAfter) await game.comeBackAfter(times.boughtAfter)
  expect(game.sees('firstChargeNode')).toBe(!times.boughtAfter)
  await pay(game, times.offer)
  await game.press('Claim')
  game.onServer.endSignIn(game.player)
  if (times.claimedAfter) await game.comeBackAfter(times.claimedAfter)

  // Counted after the purchase, so that the 2 boxes below are the bonus alone.
  const before = boxes(game)
  await game.press('firstChargeNode', 'firstChargeBenefitPanel/get')
  expect([boxes(game) - before, game.isOpen('firstChargeBenefitPanel')]).toEqual([2, true])
  await game.press('Claim')
  expect(game.sees('firstChargeNode'), 'who has seen the pack can buy it').toBe(true)
  await game.comeBackAfter(1)
  expect(game.sees('firstChargeNode'), 'it was on sale for the bonus only').toBe(false)
})
