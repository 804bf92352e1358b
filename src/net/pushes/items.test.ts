import { beforeEach, expect, test, vi } from 'vitest'
import { pushed, startAnew, tell } from '#/tests/pushed'
import { LOCAL } from '@/core/local'
import { DATA } from '@/data'
import { ItemTittleType } from '@/data/bag'
import { replaceService } from '@/framework/service'

const user = () => DATA.UserData
const events = (name: string, data: unknown) =>
  pushed(name as 'PUSH_TOOL', data).map(told => told.split(' {')[0])
const items = () =>
  user()
    .getItemList()
    .map(({ ItemId, Amount, IsNew }) => [ItemId, Amount, IsNew])

beforeEach(() => {
  startAnew()
  user().UpdateData(<any>{
    items: [{ itemId: 110001, amount: 5 }, null, { itemId: '7777', amount: 1 }],
    armyBoxs: [
      { armyId: 10001, armyNum: 2 },
      { armyId: 10002, armyNum: 0 },
    ],
  })
  user().UpdataBuildBoxs([
    { buildId: 1703, buildNum: 1 },
    { buildId: 1702, buildNum: 0 },
  ])
})

test('items are marked when they grow, and stay when they are used up', () => {
  expect(items()).toEqual([
    [110001, 5, false],
    [7777, 1, false],
  ])
  expect(events('PUSH_TOOL', { itemId: '110001', amount: 6 })).toEqual(['Item_Update_Bag', 'Item_Update'])
  expect(items()[0]).toEqual([110001, 6, true])
  events('PUSH_TOOL', { itemId: 110001, amount: 0 })
  expect(items()[0]).toEqual([110001, 0, false])
  const push = {
    items: [
      { itemId: 110001, amount: 1 },
      { itemId: 150001, amount: 2 },
    ],
  }
  expect(events('PUSH_ITEMS', push)).toEqual(['Item_ADD', 'Item_ADD', 'Items_Update'])
  expect(items().slice(2)).toEqual([[150001, 2, true]])
})

test('boxes of units go when they are empty, those of buildings stay', () => {
  expect(events('PUSH_ArmyBox', { armyId: 10001, armyNum: 3 })).toEqual(['ArmyBox_Update', 'ArmyBox_Update'])
  expect(events('PUSH_ArmyBox', { armyId: 10005, armyNum: 1 })).toEqual(['ArmyBox_ADD', 'ArmyBox_Update'])
  expect(events('PUSH_ArmyBox', { armyId: 10001, armyNum: 0 })).toEqual(['ArmyBox_Update', 'ArmyBox_Update'])
  expect(user().ArmyBoxs.map(({ ItemId, IsNew }) => [ItemId, IsNew])).toEqual([[10005, true]])
  expect(events('PUSH_BUILDING_BOX', { buildId: 1703, buildNum: 0 })).toEqual(['BuildBox_Update'])
  expect(events('PUSH_BUILDING_BOX', { buildId: 1702, buildNum: 2 })).toEqual(['BuildBox_ADD'])
  expect(
    user()
      .getItemListByBagType(ItemTittleType.type_building)
      .map(box => box.ItemId),
  ).toEqual([1702])
  expect([user().GeMyMaxLvBuildBoxByGroupId(1700), user().GeMyMaxLvBuildBoxByGroupId(1040)]).toEqual([2, 1])
})

test('each tab of the bag shows its kinds', () => {
  const [speedup, page, book, armour] = [510001, 460001, 420102, 2001007]
  user().UpdateItems([speedup, page, book, armour].map(itemId => ({ itemId, amount: 1 })))
  const shown = (tab: ItemTittleType | 0) =>
    user()
      .getItemListByBagType(tab)
      .map(({ ItemId }) => ItemId)
  expect(shown(ItemTittleType.type_item)).toEqual([110001, speedup])
  expect(shown(ItemTittleType.type_Hero)).toEqual([page, book])
  expect(shown(ItemTittleType.type_Strengthen)).toEqual([armour])
  expect(shown(0).length).toBe(5)
})

test('names and descriptions count with the level', () => {
  vi.spyOn(LOCAL, 'getText').mockImplementation((id, ...values) => [id, ...values].join('~'))
  const [book, armour] = [420102, 2001007]
  user().UpdateItems([book, armour].map(itemId => ({ itemId, amount: 1 })))
  const [tonic, unknown, skill, piece] = user().getItemList()
  expect([tonic, unknown].map(item => item!.GetName())).toEqual(['item_name110001', ''])
  expect([piece!.GetName(), skill!.GetDes()]).toEqual(['equipment_armour name_001~7', 'skill_book_desc1~2'])
  expect(piece!.GetDes()).toBe('equipment_desc~7100515100516~3100517' + '1%')
  expect(user().BuildBoxs[0]!.GetDes()).toContain('building_desc')
  expect(user().ArmyBoxs[0]!.GetDes()).toBe('army_desc101~name_001~1\nbag_army_desc')
})

test.each([
  ['PUSH_MAX_ITEM', { shareTips: { buildingTips: '', armyTips: '3001,3002' } }, []],
  ['PUSH_TREASURE_TIME', { time: 50 }, ['TreasureBoxUpdate']],
  ['PUSH_FreeCoin', {}, ['UpdateFreeCoin', 'FreeCoinUpdate']],
  ['PUSH_EXCHANGE', { exchange: [] }, ['offers', 'MVC_EXCHANGE_LIST_UPDATE', 'Exchange_Update']],
  ['PUSH_SHAREBOX', { shareBoxs: [] }, ['UpdateShareBox', 'welcome']],
  ['SHARE_PUSH', { shareId: '15005' }, ['tip "100032"']],
  ['SHARE_PUSH', { shareId: 16008 }, ['tip "100035"']],
  ['SHARE_PUSH', { shareId: 16004 }, ['tip "100034"', 'tree']],
  ['SHARE_PUSH', { shareId: 16004, common: { moneyTree: { name: 'Ann' } } }, ['tip "100033"', 'tree']],
  ['SHARE_PUSH', { shareId: 1 }, []],
  ['SCIENCE_SHARE_USER', {}, ['ScienceShareGetNewUser', 'tip "100030"']],
  ['SCIENCE_SHARE_NEWUSER', { itemId: 4 }, ['ScienceShareGetNewUser', 'tip "100031"']],
])('%s %j', (name, data, told) => {
  replaceService('exchange', { serverExchangeListPush: () => tell('offers') })
  replaceService('coinTree', { GetSharkMoneyTreeData: () => tell('tree') })
  replaceService('welcomeReward', {
    isHaveWelcomeRewardShareBox: () => false,
    checkWelcomeReward: () => tell('welcome'),
  })
  expect(events(name, data)).toEqual(told)
})

test('what was reached for the first time, and the next chest', () => {
  events('PUSH_MAX_ITEM', { shareTips: { buildingTips: '', armyTips: '3001,3002' } })
  const { MaxItemData } = user()
  expect([MaxItemData.CheckHaveArmy('3002'), MaxItemData.CheckHaveBuilding(0)]).toEqual([true, false])
  events('PUSH_MAX_ITEM', {})
  expect(MaxItemData.CheckHaveArmy(3001)).toBe(true)
  events('PUSH_TREASURE_TIME', { time: 5 })
  events('PUSH_TREASURE_TIME', {})
  expect(user().TreasureBoxTime).toBe(0)
})
