/*
 * Buys with gold and coins, first through the purchase dialog and then by calling the shop service
 * directly. The tests compare what was paid with what arrived, including after a lost answer, at a
 * limit and with too little money.
 */
import { expect, test } from 'vitest'
import { ITEM, SIZES } from '#/content/tables/goods/ids'
import shop_limit from '#/content/tables/shop/shop_limit'
import { play } from '#/tests/play'
import { held } from './holding'

test('the player chooses a quantity, pays, and is led to the bag; without gold nothing is bought', async () => {
  const game = await play({ player: 'finished' })
  const shop = game.client.service('shop')
  const { Resource } = game.client.DATA.UserData
  shop.showByItemIdAndCounts(ITEM.rose, 150)
  await game.wait(0.5)
  // The quantity stays between 1 and 99: 0 is raised to 1, and 500 is cut to 99. The last row must
  // stay last, because its 3 is what gets bought below.
  for (const [typed, shown] of [
    ['007', '99'],
    ['0', '1'],
    ['500', '99'],
    ['3', '3'],
  ] as const) {
    game.type('count/number', typed)
    await game.wait(0.1)
    expect(game.text('count/number')).toBe(shown)
  }
  game.server.faults.loseAnswer('GoldBuyItem')
  await game.press('buy')
  await game.wait(20)
  // Three roses at 10 gold each cost 30, paid once although the answer was lost.
  expect([held(game, ITEM.rose), Resource.Gold]).toEqual([3, 1560 - 30])
  await game.press('Open the bag')
  expect(game.text('itemName')).toMatch(/rose/i)

  // A negative gain brings the gold to exactly 9, one short of the price of a rose.
  game.onServer.earn(game.player, { gold: 9 - Resource.Gold })
  shop.showByItemIdAndCounts(ITEM.rose, 1)
  await game.wait(0.5)
  await game.press('buy')
  expect([held(game, ITEM.rose), Resource.Gold]).toEqual([3, 9])
})

test('the server holds each shop to its limits', async () => {
  const game = await play({ player: 'finished' })
  const shop = game.client.service('shop')
  const { Resource } = game.client.DATA.UserData
  const { ShopIds } = game.client.DATA.UserData.LimitedShopData
  const onShelf = shop_limit.rows.find(({ id }) => ShopIds.includes(id))!
  const offShelf = shop_limit.rows.find(({ id }) => !ShopIds.includes(id))!
  // The order of the cases counts: the first uses up the daily limit that the second runs into,
  // and the limited offer must be bought before it can be refused as the same again.
  const cases: [string, () => void, gold: number][] = [
    ['up to the daily limit', () => shop.goldBuyItem(SIZES.energy + 1, 5, false), 200],
    ['beyond it', () => shop.goldBuyItem(SIZES.energy + 1, 1, false), 0],
    ['a coin pack', () => shop.goldBuyItemByShopId(13, 1, false), 60],
    ['a VIP good of his level', () => shop.goldBuyItemByVipShopId(1001, 1, false), 48],
    ['one of a higher level', () => shop.goldBuyItemByVipShopId(1008, 1, false), 0],
    ['a limited offer', () => shop.limitedShopBuy(onShelf.id, 1, false), onShelf.price_shop],
    ['the same again', () => shop.limitedShopBuy(onShelf.id, 1, false), 0],
    ['one that is not on the shelf', () => shop.limitedShopBuy(offShelf.id, 1, false), 0],
  ]
  for (const [name, buy, price] of cases) {
    const before = Resource.Gold
    buy()
    // The second call follows before any answer to the first can arrive. The expected price is
    // that of one purchase, so a double charge would show.
    buy()
    await game.wait(0.3)
    expect(before - Resource.Gold, name).toBe(price)
  }
  expect(shop.canGoldBuyItem(SIZES.energy + 1).canBuy).toBe(false)
})

test('who has reached the last level buys no experience', async () => {
  const game = await play({ player: 'finished' })
  const { Resource } = game.client.DATA.UserData
  game.onServer.gainExperience(game.player, 10 ** 14)
  // Plenty of coins are given so that a lack of money can't be what stops the purchase.
  game.onServer.earn(game.player, { coin: 10 ** 14 })
  await game.wait(1)
  const before = Resource.Coin
  game.client.service('shop').goldBuyItemByShopId(14, 1)
  await game.wait(0.5)
  expect([Resource.Coin, game.screenTexts()]).toEqual([
    before,
    expect.arrayContaining(['You’ve reached the highest level!']),
  ])
})
