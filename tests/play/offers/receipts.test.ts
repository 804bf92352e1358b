/*
 * Checks when reward panels appear: one after another over an open panel, and after a restart only
 * once the offers have loaded.
 */
import { expect, test } from 'vitest'
import { play } from '#/tests/play'
import { LARGE, order, pay, purchases, SMALL, tap } from './buying'

test('each receipt shows over the open panel, once the reward before it is closed', async () => {
  const game = await play({ player: 'finished' })
  const ui = game.client.service('ui')
  await game.press('Bag')
  ui.OpenUI('CommonRewardPanel', { serverReward: { resource: { gold: 7 } } })
  await pay(game, SMALL)
  await pay(game, LARGE)
  // The reward that was open first comes first, then the receipts in the order of payment; each
  // claim uncovers the next.
  for (const gold of ['7', '120', '600']) {
    expect(game.text('prefabRewardPanel/cells')).toBe(gold)
    await game.press('Claim')
  }
  expect([game.isOpen('CommonRewardPanel'), game.isOpen('BagPanel')]).toEqual([false, true])
})

test('what a lost line has delayed is shown after the start, however late the offers come', async () => {
  const game = await play({ player: 'finished' })
  await order(game)
  game.online = false
  await tap(game, 'StoreSheet/pay')
  game.online = true
  game.server.faults.delay('GET_SERVER_EXCHANGE', 6)
  await game.comeBackAfter(1)
  expect([purchases(game), game.isOpen('CommonRewardPanel')]).toEqual([[SMALL], false])
  // The list of offers is 6 seconds late, so the purchase is known before its panel can show.
  await game.wait(7)
  expect(game.isOpen('CommonRewardPanel')).toBe(true)
})
