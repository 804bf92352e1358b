/*
 * Follows the VIP screen and its shop: a purchase raises the level, which brings a buff and
 * unlocks a good, and the gift of a lower level sells once. Gold, items and income are compared
 * with values read beforehand. The last test checks how a discount is turned into what is paid and
 * saved.
 */
import { expect, test } from 'vitest'
import { SIZES } from '#/content/tables/goods/ids'
import { play } from '#/tests/play'
import { discountOf } from '@/features/vip/shop/goods'
import { held } from '../bag/holding'
import { buy } from '../offers/buying'
import { closeReward, goldOf } from './paying'

test('a purchase raises the VIP level, which brings its buff and unlocks a good of the VIP shop', async () => {
  const game = await play({ player: 'finished' })
  const { DATA, service } = game.client
  // With a base of 10,000 the two per cent of VIP 1 come out as 200, the difference expected at
  // the end.
  const income = () => DATA.UserData.Buff.getValueWithBuff(10_000, 109, true)
  const [before, speedups] = [income(), held(game, SIZES.trainingSpeedup + 1)]
  await game.press('vipNode', 'leftNode')
  expect(['level', 'missing', 'page'].map(name => game.text(name))).toEqual(['0', '30', 'VIP 1 privileges'])
  expect(game.screenTexts()).toEqual(expect.arrayContaining(['This is the first level', '+2.00%']))
  const newMarks = () => game.screenTexts().filter(text => text === 'New').length
  const marksAtFirst = newMarks()
  await game.press('rightNode')
  expect(game.screenTexts()).toEqual(expect.arrayContaining(['A frame of your own', '+4.00%']))
  expect(newMarks()).toBe(marksAtFirst + 1)

  // The second good is still locked, so its press must not open the choice of number.
  await game.press('vipShop', 'good1002')
  expect(game.isOpen('ItemNumSelectPanel')).toBe(false)
  const gold = goldOf(game)
  await game.press('good1001', 'buy')
  await closeReward(game)
  expect([gold - goldOf(game), held(game, SIZES.trainingSpeedup + 1) - speedups]).toEqual([48, 1])
  expect(game.screenTexts()).toEqual(expect.arrayContaining(['9 left', 'VIP 1']))

  await game.press('tabs/BASE_GIFT')
  await buy(game, 'BASE_GIFT/buy')
  await closeReward(game)
  await game.press('tabs/VIP_SHOP')
  // The label of the needed level goes once the level is reached.
  expect(game.screenTexts()).not.toContain('VIP 1')
  service('ui').CloseUI('GiftShopPanel')
  await game.wait(0.5)
  expect([game.text('vipUpItem/level'), game.text('page'), income() - before]).toEqual([
    '1',
    'VIP 1 privileges',
    200,
  ])
})

test('the gift of a lower level is sold once, and the screen stays on its page', async () => {
  const game = await play({ player: 'rich' })
  await game.press('vipNode', 'rightNode')
  expect(game.text('page')).toBe('VIP 7 privileges')
  game.loseLine()
  await game.wait(14)
  // Each notice of the server leads back to the player's own level, also the one of a login.
  expect(game.text('page')).toBe('VIP 6 privileges')
  // Switches the gift's node on by hand, so that the press on it below finds something to hit.
  game.client
    .service('ui')
    .getUIByUIData('VipMainPanel')!
    .find('phone/frame/content/paper/vipDownItem/gift')!.active = true
  await game.press('rightNode', 'gift')
  expect(game.screenTexts()).toContain('VIP 7 pack')
  // Two steps left from page 7 lead to page 5, whose gift is then bought.
  await game.press('vipGiftPop/close', 'leftNode', 'leftNode', 'buyGift')
  const gold = goldOf(game)
  await buy(game, 'vipGiftPop/buyBtn')
  await closeReward(game)
  expect([goldOf(game) - gold, game.text('page'), game.text('greyGift')]).toEqual([
    300,
    'VIP 5 privileges',
    'Bought',
  ])
  expect(game.client.service('exchange').getCanPayExchangeConfigById(15105)).toBeNull()
})

test.each([
  [6, 6, 40],
  [60, 6, 40],
  [75, 7.5, 25],
  [10, 1, 90],
])('an "off" of %i is %f tenths to pay, %i per cent saved', (off, ...shown) => {
  // A 6 already counts tenths while 60 and 75 count per cent: 75 gives 7.5 tenths to pay and 25
  // saved.
  expect(discountOf(off)).toEqual(shown)
})
