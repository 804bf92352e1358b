/*
 * Checks touches that meet a screen in change: a panel drawn anew under a finger, a panel that
 * closes while its request waits, and a second tap where a button has just gone. The places of
 * buttons are measured beforehand, since the node may be gone later.
 */
import { expect, test } from 'vitest'
import { type Game, play } from '#/tests/play'
import { place } from '../battle/fighting'
import { enterWorld, search } from '../world/travelling'

const placeOf = (game: Game, target: string) =>
  game.client.reach.spotOf(game.client.screen.find(target)!).point

test('a finger that is down while a panel is drawn anew presses nothing', async () => {
  const game = await play({ player: 'rich' })
  game.onServer.gainEnergy(game.player, -100)
  game.client.service('ui').OpenUI('BuyEnergyPanel')
  await game.wait(1)
  const { Finger } = game.client.engine
  const use = async (meanwhile: () => void) => {
    const { BuyTimes } = game.client.DATA.UserData.getEnergy(1)!
    const finger = new Finger(placeOf(game, 'BuyEnergyPanel/buy'))
    meanwhile()
    await game.wait(1)
    finger.lift()
    await game.wait(1)
    return game.client.DATA.UserData.getEnergy(1)!.BuyTimes - BuyTimes
  }
  // The second use, with nothing in between, proves that the same touch does buy once when the
  // panel is left alone.
  expect(await use(() => game.push('LOGIN', game.server.stateOf(game.player)))).toBe(0)
  expect(await use(() => {})).toBe(1)
})

test('the sign of waiting stands where the tapped button was, also when its panel has closed', async () => {
  const game = await play({ player: 'rich' })
  await game.press('giftShopNode', 'Item shop', 'good/button')
  const button = placeOf(game, 'ItemNumSelectPanel/buy')
  // The answer takes three seconds, so the sign still stands when it is measured.
  game.server.faults.delay('GoldBuyItem', 3)
  await game.press('ItemNumSelectPanel/buy')
  expect(game.client.screen.find('ItemNumSelectPanel')).toBeUndefined()
  const sign = placeOf(game, 'tapWait')
  expect([sign.x, sign.y]).toEqual([expect.closeTo(button.x, 0), expect.closeTo(button.y, 0)])
})

test('the second tap of a double tap on "March!" presses nothing on the map', async () => {
  const game = await play({ player: 'rich' })
  await enterWorld(game)
  await search(game, 'mines')
  await game.press('gather')
  await place(game, 10006)
  const button = placeOf(game, 'fight')
  const tap = async () => {
    // Taps a fixed point and not a named button, which no longer exists at the second tap.
    new game.client.engine.Finger(button).lift()
    await game.wait(0.2)
  }
  await tap()
  expect(game.client.service('worldMarches').myMarchNum).toBe(1)
  await tap()
  await game.wait(1)
  expect(game.client.service('ui').topPanel).toBeNull()
  // A third tap, after a pause, does open something at that point, so the second met no empty
  // spot.
  await tap()
  expect(game.client.service('ui').topPanel).not.toBeNull()
})
