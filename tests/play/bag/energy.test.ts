/*
 * Follows energy through the dialog on the world map: bought with gold, or taken from items. The
 * server lowers the energy directly, and a short wait lets the client hear of it before the next
 * press.
 */
import { expect, test } from 'vitest'
import { SIZES } from '#/content/tables/goods/ids'
import { play } from '#/tests/play'
import { GameDefine } from '@/core/const'
import { enterWorld } from '../world/travelling'
import { hold, openAt } from './holding'

test('energy is bought at a rising price or taken from items, but not when it is full', async () => {
  const game = await play({ player: 'finished' })
  await enterWorld(game)
  const { Resource } = game.client.DATA.UserData
  const shown = () => game.text('BuyEnergyPanel')
  await hold(game, SIZES.energy + 1, 1)
  // Energy is full here, so the press must leave the gold at 1560.
  await game.press('ProgressEnergy/add', 'buy')
  expect(Resource.Gold).toBe(1560)

  game.onServer.gainEnergy(game.player, -100)
  await game.wait(0.2)
  game.server.faults.refuse('BuyEnergry', '100178')
  // The first press is refused and the second succeeds: 40 gold buys 50 energy, and the next price
  // rises to 60.
  await game.press('buy', 'buy')
  expect([Resource.Gold, game.text('buy/price')]).toEqual([1560 - 40, '60'])
  expect(shown()).toContain('50 / 100')

  // Using the last of the second kind selects the first.
  await game.press('EnergyShopItem/PropItem', 'use')
  expect(shown()).toContain('100 / 100')
  game.onServer.gainEnergy(game.player, -35)
  await game.wait(0.2)
  // The energy stands at 100 - 35 = 65, and one item of the first kind adds 10. The 25 then
  // missing has room for two more, hence the preset of 2 below.
  await game.press('use')
  expect(shown()).toContain('75 / 100')

  // The bag presets as many as fit.
  await openAt(game, SIZES.energy)
  expect(game.text('count/number')).toBe('2')
})

test('who taps on after his last item has been used buys nothing by it', async () => {
  const game = await play({ player: 'finished' })
  const { UserData } = game.client.DATA
  await enterWorld(game)
  for (const { ItemId } of UserData.getItemsByType(GameDefine.ItemType.Energy)) await hold(game, ItemId, 0)
  game.onServer.gainEnergy(game.player, -100)
  await game.press('ProgressEnergy/add')
  // The first items that come while the dialog is open show after the next purchase.
  await hold(game, SIZES.energy, 1)
  expect(game.sees('EnergyShopItem/PropItem')).toBe(false)
  await game.press('buy', 'EnergyShopItem/PropItem')
  // Gold is copied as a number here, so later changes to Resource don't alter it.
  const { Gold } = UserData.Resource
  // The spot is fixed while the button is there. Tapping by name would miss the case at hand,
  // where something else may lie under the finger once the last item is gone.
  const { point } = game.client.reach.spotOf(game.client.screen.find('use')!)
  for (let taps = 0; taps < 4; taps++) {
    new game.client.engine.Finger(point).lift()
    await game.wait(0.25)
  }
  expect([UserData.getItemAmount(SIZES.energy), UserData.Resource.Gold]).toEqual([0, Gold])
  await game.press('buy')
  expect(UserData.Resource.Gold).toBeLessThan(Gold)
})
