/*
 * Opens treasure boxes from the market's shop and from the bag, and checks the cards, the summary
 * and the boxes left on the server. Opening depends on the answer to ITEM_USE, so one test refuses
 * and delays it.
 */
import { expect, test } from 'vitest'
import { ITEM, skillBook } from '#/content/tables/goods/ids'
import { play } from '#/tests/play'
import { island } from '../island'
import { held, hold, openAt } from './holding'

const BOX = ITEM.treasureBox
const MARKET = 2400

test('a few boxes open card by card, many at once, and more can be bought', async () => {
  const { game, map, pointOf } = await island()
  const { Resource } = game.client.DATA.UserData
  const [market] = game.client.DATA.UserData.getBuildingArrayByBuildingGroup(MARKET)
  // The market has to be in view before its button can be pressed.
  map.moveTo(pointOf(market!.Pos), null, null, false)
  await game.wait(0.5)
  await game.press('BtnTreasureBox')
  // The countdown starts near eight hours, so it may read 08:00:00 or already 07:59:59.
  expect(game.text('ShoppingMallPanel')).toMatch(/Next free chest: 0[78]:\d\d:\d\d/)

  await game.press('Open 3')
  await game.wait(1)
  const left = Number(game.text('cardsLeft'))
  expect(left).toBeGreaterThan(1)
  game.tap('Next')
  // The wait is short so that Skip falls into the turning of the first card. It must finish that
  // card without passing over another, so the counter drops by one.
  await game.wait(0.15)
  await game.press('Skip')
  expect(game.text('cardsLeft')).toBe(String(left - 1))
  for (let cards = left; cards > 0; cards--) {
    await game.press('Next')
    await game.wait(0.3)
  }
  expect(game.screenTexts()).toContain('You found')

  // 99 cost more than he has; buying 10 leads back to the shop.
  await game.press('Buy 99 more', 'button_yes')
  expect(game.screenTexts()).toContain('Not enough gold for these chests')
  // Ten boxes cost 300, or 30 each. At that price 99 would come to 2970, more than his 1560.
  await game.press('Buy 10 more', 'button_yes')
  expect([held(game, BOX), Resource.Gold]).toEqual([10, 1560 - 300])
  expect([game.sees('Open all'), game.sees('Bought!')]).toEqual([false, true])
  // The shop itself shows the new boxes, without a word.
  await hold(game, BOX, 0)
  // The earlier "Bought!" needs time to vanish, or the check below would find it.
  await game.wait(3)
  await game.press('Buy 1', 'button_yes')
  expect([held(game, BOX), game.sees('Bought!')]).toEqual([1, false])

  await hold(game, BOX, 150)
  await game.wait(0.5)
  await game.press('Open all')
  await game.wait(0.5)
  expect(game.screenTexts()).toEqual(expect.arrayContaining(['You found', 'Open 10 more']))
  // One opening takes at most 99 boxes, so 150 leave 51.
  expect(held(game, BOX)).toBe(51)
})

test('the player can leave after a refusal or while no answer comes, and a late answer still opens', async () => {
  const game = await play({ player: 'finished' })
  await openAt(game, BOX)
  game.server.faults.refuse('ITEM_USE', '102410')
  await game.press('use', 'TreasurePanel/close')
  expect(held(game, BOX)).toBe(3)

  game.server.faults.delay('ITEM_USE', 9)
  await game.press('use')
  // After 8 of the 9 the answer is still out, and the way to close must be there. The next wait
  // passes the 9.
  await game.wait(8)
  expect(game.client.screen.find('TreasurePanel/close')).toBeDefined()
  await game.wait(2)
  expect(game.screenTexts()).toContain('Next')
  expect(held(game, BOX)).toBe(2)
})

test('a gift box that names two rewards brings both', async () => {
  const game = await play({ player: 'finished' })
  const { Resource } = game.client.DATA.UserData
  // The second reward is a draw between boxes and a book.
  const drawable = () => held(game, BOX) + held(game, skillBook(1, 1))
  const [gift, gold, before] = [860_001, Resource.Gold, drawable()]
  await hold(game, gift, 1)
  await openAt(game, gift)
  await game.press('use')
  await game.wait(1)
  expect([held(game, gift), Resource.Gold]).toEqual([0, gold + 100])
  expect(drawable()).toBeGreaterThan(before)
  expect(game.errors).toEqual([])
})
