/*
 * Covers the supply tab, with its free claim and its paid packs, and the limited shop with its
 * shelf. Stock, gold and coins are noted before a purchase and compared after it, so that a double
 * charge or a double delivery shows. Lost answers and a changed list of offers are put in between,
 * to prove that the client spends once and follows the server.
 */
import { expect, test } from 'vitest'
import { ITEM } from '#/content/tables/goods/ids'
import shop_limit from '#/content/tables/shop/shop_limit'
import { play } from '#/tests/play'
import { GIFT_UNITS, giftUnitId } from '@/core/tools/rules/gifts'
import type { SupplySection } from '@/features/gifts/supply/sections'
import type { PropItem } from '@/ui/items'
import { buy, openShop } from '../offers/buying'

test.each([
  [undefined, 10010, 10015],
  [20, 10021, 10022],
  [52, 10052, 10052],
])('with research %s the supplies bring the units %i and %i', (level, ...units) => {
  // The predicate tells which unit ids exist. At research 52 both rules end at 10052, the highest
  // id that it lets through.
  expect(Object.values(GIFT_UNITS).map(rule => giftUnitId(rule, level, id => id <= 10052))).toEqual(units)
})

test('free supplies are claimed once after their wait, and paid ones bring what they show', async () => {
  const game = await play({ player: 'rich' })
  const { UserData } = game.client.DATA
  await openShop(game, 'SUPPLY_GIFT')
  expect(game.text('claim')).toMatch(/^00:00:\d\d$/)
  await game.wait(60)
  game.server.faults.loseAnswer('GetTimeReward')
  // `tap` doesn't wait, so the second tap falls while the first claim is still open. With the
  // answer lost as well, `times` must still be 1.
  game.tap('claim')
  game.tap('claim')
  await game.wait(15)
  await game.press('Claim')
  expect([UserData.timeReward?.times, game.text('claim')]).toEqual([1, expect.stringMatching(/^00:02:/)])

  const stored = (unit: number) => game.onServer.stockOf(game.player, 'units', unit)
  const shop = game.client.service('ui').getUIByUIData('GiftShopPanel')!
  const unitOf = (section: string) => {
    const view = shop
      .getComponentsInChildren<SupplySection>('SupplySection')
      .find(({ node }) => node.name === section)!
    return view.node.getComponentsInChildren<PropItem>('PropItem').at(-1)!.ItemID
  }
  for (const section of ['advanceGift', 'luxuryGift']) {
    const unit = unitOf(section)
    const [units, coins] = [stored(unit), UserData.Resource.Coin]
    await buy(game, `${section}/buy`)
    await game.press('Claim')
    expect(stored(unit)).toBe(units + 1)
    // Both packs bring a unit, but only `advanceGift` brings coins too.
    expect(UserData.Resource.Coin > coins).toBe(section === 'advanceGift')
  }

  // The large pack leaves the list behind the view's back: nothing is charged, and the view catches up.
  expect(game.text('luxuryGift/buy/price')).toBe('$19.99')
  // The pushed list no longer holds the large pack, while the view still shows its price. The
  // press must open no store sheet, and the section must go.
  game.push('PUSH_EXCHANGE', { exchange: [{ id: 1 }] })
  await game.wait(0.2)
  await game.press('luxuryGift/buy')
  expect([game.isOpen('StoreSheet'), game.screenTexts().includes('Luxury supplies')]).toEqual([false, false])
  // The shop decides once in a run of the client what it offers here.
  await game.reload()
  await openShop(game, 'SUPPLY_GIFT')
  const held = () => game.client.DATA.UserData.getItemAmount(ITEM.royalBox)
  const boxes = held()
  await buy(game, 'luxuryGift/buy')
  expect(held() - boxes).toBe(3)
})

test('the limited shop sells each good once, and swaps its shelf for nothing and then for gold', async () => {
  const game = await play({ player: 'rich' })
  const { UserData } = game.client.DATA
  const shelf = () => UserData.LimitedShopData.ShopIds
  await openShop(game, 'LIMITED_SHOP')
  const goods = shelf().map(id => shop_limit.row(id))
  const [gold, before] = [UserData.Resource.Gold, goods.map(({ item_id }) => UserData.getItemAmount(item_id))]
  await game.press('good', 'button_yes')
  game.client.service('ui').CloseUI('CommonRewardPanel')
  await game.wait(1)
  expect(game.screenTexts()).toContain('Sold out')
  // The test presses whichever good comes first, so it learns only afterwards from `PaidShopIds`
  // which one was sold. `before` has the same order as `goods`, which gives the amount held
  // earlier.
  const good = goods.find(({ id }) => UserData.LimitedShopData.PaidShopIds[id])!
  const held = before[goods.indexOf(good)]!
  await game.press('soldOut', 'button_yes')
  // The sold good has been pressed again by now, and still one price is gone and one delivery has
  // come.
  expect([gold - UserData.Resource.Gold, UserData.getItemAmount(good.item_id) - held]).toEqual([
    good.price_shop,
    good.number,
  ])

  for (let free = 0; free < 3; free++) {
    const before = shelf()
    await game.press('freeRefresh')
    expect(shelf()).not.toEqual(before)
    // A shelf has nine goods, and a set of nine ids means that none is there twice.
    expect(new Set(shelf()).size).toBe(9)
  }
  expect(game.screenTexts()).not.toContain('Sold out')
  game.server.faults.loseAnswer('LimitedShopRefresh')
  // The three free swaps and these seven paid ones make up the ten of the day, which leaves 0/10.
  // From the third on the price stays at 50.
  for (const price of [10, 20, 50, 50, 50, 50, 50]) {
    const before = UserData.Resource.Gold
    expect(game.text('paidRefresh/price')).toBe(String(price))
    await game.press('paidRefresh', 'button_yes')
    // The lost answer hits the first paid swap, so only that one needs the extra time. It must
    // cost 10 once, even if the client has to ask again.
    if (price === 10) await game.wait(15)
    expect(before - UserData.Resource.Gold).toBe(price)
  }
  expect(game.screenTexts()).toContain('Swaps left: 0/10')
})
