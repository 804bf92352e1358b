/*
 * Tests the popups that tell a player how to get what is lacking: gold purchases, monster
 * searches, chests, resource packs and a list of items to use up. Before each test the spies are
 * undone and a new canvas is built, on which `show` opens a panel and hands back the popup layer.
 * `wish` does so for `GetItemPanel` with a chosen price and stock, always with 10 needed. It also
 * installs the spy on `getItemAmount`, so a test that changes that spy has to call `wish` first.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { ITEM, researchItem, SIZES } from '#/content/tables/goods/ids'
import type { Canvas } from '#/tests/canvas'
import { gameCanvas } from '#/tests/gallery/gameCanvas'
import { GameDefine } from '@/core/const'
import { TABLE } from '@/core/table'
import { DATA } from '@/data'
import { FMessage } from '@/framework/messages'
import { replaceService } from '@/framework/service'
import { NET } from '@/net'
import { UseItemListPopup } from '../items/UseItemListPopup'
import { GetItemComponent } from './GetItemComponent'
import { GetMoreComponent } from './GetMoreComponent'

const { ResourceType } = GameDefine
const WANTED = researchItem(310000)
let canvas: Canvas

beforeEach(() => {
  // The spies sit on shared objects such as `DATA.UserData` and `NET`, so one left in place would
  // answer in the next test too.
  vi.restoreAllMocks()
  canvas = gameCanvas()
})

async function show(open: () => void) {
  open()
  await canvas.wait(0.5)
  return canvas.ui.popLayer
}

async function wish(price: number, owned: number): Promise<GetItemComponent> {
  // Any other item reads as 0, so the player's real stock can't sway the result.
  vi.spyOn(DATA.UserData, 'getItemAmount').mockImplementation(id => (id === WANTED ? owned : 0))
  // The price goes into a copy, which leaves the table's own row as it was for the other tests.
  const config = { ...TABLE.getTableDataById('shop', 1)!, price_shop: price }
  replaceService('shop', { canGoldBuyItem: () => ({ config, canBuy: true }), goldBuyItem: vi.fn() })
  const layer = await show(() => canvas.ui.OpenUI('GetItemPanel', { itemid: WANTED, needNum: 10 }))
  return layer.getComponentInChildren(GetItemComponent)!
}

// The cost covers only what is missing: 10 - 3 = 7 pieces at 20 make 140, and at 20 000 make 140
// 000. With 12 owned nothing is missing, so the cost is 0 and the buy button hides as well.
test.each([
  [20, 3, true, '140'],
  [20_000, 3, false, '140000'],
  [20, 12, false, '0'],
])('at %i gold each, with %i of 10', async (price, owned, canBuy, cost) => {
  const panel = await wish(price, owned)
  expect([panel.buyBtn.active, panel.goldNumLabel.text]).toEqual([canBuy, cost])
  // The search button stands at x 0 exactly when the buy button is hidden.
  expect(panel.monsterSearchBtn.x === 0).toBe(!canBuy)
})

// The record of the last win counts only if its `myLevel` equals the current level, which is 20
// here. A record from level 19 gives the same 5 as no record at all.
test.each([
  ['as high as the player’s merges go', undefined, 5],
  ['as high as the last one beaten', { myLevel: 20, monsterLevel: 9 }, 9],
  ['beaten at another level', { myLevel: 19, monsterLevel: 9 }, 5],
])('a monster that drops it, %s', async (_, won, level) => {
  const panel = await wish(20, 0)
  const { UserData } = DATA
  Object.assign(UserData, { Level: 20 })
  UserData.updateWorldCoord({ x: 10, y: 10 })
  vi.spyOn(UserData, 'getMergeArmyScieneMaxLevel').mockReturnValue(7)
  if (won) UserData.setLocalData('SearchMonsterLevelWin', won)
  const send = vi.spyOn(NET, 'send').mockImplementation(() => {})
  panel.monsterSearchClick()
  expect(send.mock.calls[0]![1]).toEqual({ minLevel: level, maxLevel: level, groupType: 1, pointType: 1 })
})

test('science chests are used up and show what was in them', async () => {
  const panel = await wish(20, 0)
  // From here every id reads 3, the chests included. The panel was opened with none of them, so
  // the change has to come after `wish`.
  vi.mocked(DATA.UserData.getItemAmount).mockReturnValue(3)
  // Answers within the call itself, as if the server had replied at once with the contents of the
  // chests.
  vi.spyOn(NET, 'send').mockImplementation((_id, params, answer: any) => {
    expect(params).toEqual({ itemid: ITEM.scienceBox, amount: 3 })
    answer({ data: { box: { resource: { coin: 5 } } } })
  })
  panel.onUseClick()
  await canvas.wait(1)
  expect(canvas.ui.getUIByUIData('CommonRewardPanel')).not.toBe(null)
  expect(canvas.ui.getUIByUIData('GetItemPanel')).toBe(null)
})

/**
 * A lack of 500 fits the small pack, while 25 000 takes the next one that covers it. No pack
 * covers 200 000, so the largest is taken, rounded up to 4 pieces; it therefore holds at least 50
 * 000.
 */
const COAL = SIZES.coal
test.each([
  [25_000, [COAL + 2, 1]],
  [500, [COAL, 1]],
  [200_000, [COAL + 2, 4]],
])('packs for a lack of %i coal', (missing, [id, num]) => {
  const open = vi.spyOn(canvas.ui, 'OpenUI').mockImplementation(() => {})
  // The popup subtracts the stock from the need, so the stock is added here to leave exactly
  // `missing`.
  const need = DATA.UserData.Resource.getResource(ResourceType.Coal) + missing
  GetMoreComponent.tryShowResGetMoreView(ResourceType.Coal, need)
  expect(open).toHaveBeenCalledWith('GetMorePopup', 'Coal', [
    { type: 1, id, num },
    { type: 2, id: ResourceType.Coal, need },
  ])
})

test('the way to more closes once there is enough', async () => {
  const { Resource } = DATA.UserData
  // One more than the player owns, so the first check must leave the popup open.
  const need = Resource.getResource(ResourceType.Coal) + 1
  await show(() => GetMoreComponent.tryShowResGetMoreView(ResourceType.Coal, need))
  const check = async () => {
    new FMessage('MVC_CHECK_CLOSE_GETMORE_VIEW').send()
    await canvas.wait(0.5)
    return canvas.ui.getUIByUIData('GetMorePopup') !== null
  }
  expect(await check()).toBe(true)
  // Exactly the need is enough: the popup compares with `>=`.
  vi.spyOn(Resource, 'getResource').mockReturnValue(need)
  expect(await check()).toBe(false)
})

// The item 123 is written second but expected in the first row, where its single piece shows no
// count. Closing the popup must not use anything up; only the sure button does.
test('items are used up when the player agrees, in the order of their ids', async () => {
  const use = vi.fn()
  const items = { [SIZES.energy]: 2, 123: 1, [ITEM.recruit]: 3 }
  const open = () => show(() => UseItemListPopup.showUseItemListView(items, use, canvas, '', 'Really?'))
  let popup = (await open()).getComponentInChildren(UseItemListPopup)!
  const names = popup.content.children.map(row => (row.find('num')!.getComponent('Label') as any).text)
  expect(names).toEqual(['', 'x2', 'x3'])
  expect([popup.title.text, popup.desc.text]).toEqual(['Upgrade', 'Really?'])
  popup.close()
  await canvas.wait(0.5)
  expect(use).not.toHaveBeenCalled()
  popup = (await open()).getComponentInChildren(UseItemListPopup)!
  popup.onSureBtnClick()
  // Compares the `this` of each call, which proves both that `use` ran once and that it ran on the
  // canvas passed in.
  expect(use.mock.contexts).toEqual([canvas])
})
