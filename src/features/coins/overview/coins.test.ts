/*
 * Tests the coin panel in a running game canvas, and the income rating by itself. `open` replaces
 * the shop with a shelf chosen by the test, sets today's purchases, opens the real panel and then
 * puts spies on the tips and on further panels. The tests tap by calling the panel's handlers and
 * read its labels and the spies.
 */
import { expect, test, vi } from 'vitest'
import { gameCanvas } from '#/tests/gallery/gameCanvas'
import { setting, TABLE } from '@/core/table'
import { DATA } from '@/data'
import { replaceService } from '@/framework/service'
import { GetCoinPanel } from './MyCoinPanel'
import { rateIncome } from './rateIncome'

const PACK = 13
/** The setting that says how many houses a pack pays for. */
const HOUSES = 5020

/** The panel of a player who has bought so many of today's packs. */
async function open(bought: number, shelf: () => object[]) {
  const canvas = gameCanvas()
  const { UserData } = DATA
  // Must come before the panel opens, because `onShow` already asks the shop for its packs.
  replaceService('shop', {
    getGoldCanBuyItem: shelf as () => any[],
    getBuyTimes: id => UserData.shopBuyLimitMapping[id] ?? 0,
  })
  // The purchases are in the store before the panel opens, so its first drawing counts them.
  UserData.updateShopBuyLimit([{ shopId: PACK, buyTimes: bought }])
  canvas.ui.OpenUI('MyCoinPanel')
  await canvas.wait(0.5)
  const panel = canvas.ui.popLayer.getComponentInChildren(GetCoinPanel)!
  const tips = vi.spyOn(canvas.ui, 'ShowTips')
  // Set only after the coin panel is open: from here on, opening a panel is recorded but does
  // nothing.
  const opened = vi.spyOn(canvas.ui, 'OpenUI').mockImplementation(() => {})
  return { panel, tips, opened, UserData }
}

test('the last pack on the shelf is sold until its limit is reached', async () => {
  // The pack stands between two rows of other kinds, so taking simply the first or the last row of
  // the shelf would fail.
  const shelf = () => [{ id: 12, type: 3 }, TABLE.getTableDataById('shop', PACK)!, { id: 1 }]
  const { panel, tips, opened, UserData } = await open(4, shelf)
  const house = TABLE.getTableDataById('building', 1700 + UserData.Level)!.build_coin
  panel.onShopClick()
  // Four of the limit of five are bought, so one is left. A pack brings the house price at the
  // player's level times the setting.
  const choice = { shopConfig: shelf()[1], shopItemNums: setting(HOUSES) * house, maxCounts: 1 }
  expect(opened).toHaveBeenCalledWith('ItemNumSelectPanel', expect.objectContaining(choice))
  UserData.updateShopBuyLimit([{ shopId: PACK, buyTimes: 5 }])
  panel.onFMessage_MVC_SHOP_BUY_LIMIT_UPDATE()
  panel.onShopClick()
  // The second tap must not open the dialog again: the count of calls stays at 1 and the tip
  // appears instead.
  expect([panel.goldCoinProcessNumLabel.text, opened.mock.calls.length]).toEqual(['0/5', 1])
  expect(tips).toHaveBeenCalledWith('No more today')
})

test('a shop without packs has no row, and lucky coins are used only by who has some', async () => {
  const { panel, tips, opened, UserData } = await open(0, () => [])
  expect(panel.goldRow.active).toBe(false)
  UserData.UpdateItem({ itemId: 3300001, amount: 0 })
  panel.onUseProbClick()
  expect(tips).toHaveBeenCalledWith('You have no lucky coins')
  UserData.UpdateItem({ itemId: 3300001, amount: 2 })
  panel.onUseProbClick()
  expect(opened).toHaveBeenCalledWith('BagPanel', 0, expect.objectContaining({ id: 3300001 }))
})

test('an income is rated against what it could be', () => {
  // Each band includes its lower bound: 75 still belongs to the second band and 74.99 falls into
  // the third.
  const ratings = [90, 89.5, 75, 74.99, 60, 59.99, 0].map(percent => rateIncome(percent).text)
  expect(ratings).toEqual(['112232', '112233', '112233', '112234', '112234', '112235', '112235'])
})
