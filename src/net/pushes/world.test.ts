import { beforeEach, expect, test, vi } from 'vitest'
import { pushed, startAnew } from '#/tests/pushed'
import { DATA } from '@/data'
import { replaceService } from '@/framework/service'
import { NET } from '../connection'
import { Reply } from '../dispatch'
import { RequestId } from '../ids'

const user = () => DATA.UserData
const site = (pointId: number, bornArea: number, more = {}): any => ({ pointId, bornArea, ...more })

beforeEach(() => {
  startAnew()
  user().UpdateWorldSites([site(20, 2, { activityAid: 7, owner: { uid: 1, aid: 8 } }), site(10, 1)])
})

test.each([
  [
    'WORLD_SITES_PUSH',
    {},
    ['WorldSite_Update -1'],
    () => [user().getWorldSiteByDistrictId('1')?.PointId],
    [10],
  ],
  [
    'WORLD_POINT_MARCH_PUSH',
    {
      pointId: 3,
      defenseMarchList: [
        { teamId: 5, armyInfoList: [{ armyId: 1001, armyDbIds: [1, 2, 3] }, { armyId: 1002 }] },
      ],
    },
    ['WorldPointMarch_Update 3'],
    () => user().getMarchDataById(3)?.[0]?.ArmyInfoList,
    [
      { ArmyId: 1001, ArmyNum: 3 },
      { ArmyId: 1002, ArmyNum: 0 },
    ],
  ],
  ['USER_SHIELD_PUSH', { shieldTime: 8 }, [], () => user().ShieldTime, 8],
  [
    'PUSH_THRONE_INFO',
    { isFight: 1, title: 2, buff1: [{ id: 3, endTime: 9 }] },
    ['ThroneDataUpdate'],
    () => [user().ThroneData.KingUid, user().ThroneData.getLimitedBuffById(3)?.EndTime],
    [0, 9],
  ],
  [
    'PUSH_THRONE_KING_GIFT',
    { kingUid: 3, isGet: 0, rewardId: 5 },
    ['ThroneKingGiftUpdate'],
    () => [user().ThroneKingGift.KingUid, user().ThroneKingGift.IsGet, user().ThroneKingGift.RewardId],
    [3, 0, 5],
  ],
  [
    'PUSH_AIRDROP_DROP_CHANGE',
    { op: 1, info: { id: 4, point: 6, state: 0, item: 1 } },
    ['WorldAirDropUpdate {"op":1,"info":{"id":4,"point":6,"state":0,"item":1}}'],
    () => user().AirDropData.Points,
    [{ id: 4, point: 6, state: 0, item: 1 }],
  ],
  [
    'PUSH_AIRDROP_AIRPLANE',
    { start: 5, drops: [{ time: 6, point: 7 }] },
    ['WorldAirPlaneUpdate'],
    () => user().AirDropData.AirPlaneData,
    { Start: 5, End: 0, Drops: [{ time: 6, point: 7 }] },
  ],
  ['PUSH_THRONE_TOWER_ATTACK', { id: 4 }, ['ThroneTowerAttack {"id":4}'], () => user().ThroneData.KingUid, 0],
  ['MINE_INFO', { startTime: 8 }, [], () => user().StrengthenData, { startTime: 8 }],
  [
    'USERARMY_MARCHSTATE',
    { armyInfos: [{ id: 5, armyId: 10001, x: 30, y: 30, march: 1 }] },
    ['Army_Update 5'],
    () => user().Armys[0]?.March,
    1,
  ],
] as const)('%s %j', (name, data, events, read, expected) => {
  expect(pushed(name, data)).toEqual(events)
  expect(read()).toEqual(expected)
})

test.each([
  ['MARCH_INFO', 'PushMarchInfo'],
  ['USER_MARCH_INFO', 'PushUserMarchInfo'],
  ['MARCH_ATTACKMONSTER_FINISH', 'PushMarchAttackMonsterFinish'],
  ['PUSH_TILEINFO', 'PushWorldMapTileInfo'],
  ['PUSH_TERRITORY_INFO', 'PushTerritoryInfo'],
  ['PUSH_OWNER_WORLD_POINT_INFO', 'PushWorldMapMyPointChange'],
] as const)('%s goes to the world map', (name, operation) => {
  const hear = vi.fn()
  for (const name of ['worldMarches', 'worldPushes'] as const) replaceService(name, { [operation]: hear })
  pushed(name, { x: 1 })
  expect(hear.mock.calls).toEqual([[{ x: 1 }]])
})

test.each([
  ['', '101057'],
  ['{"merge":true}', 'merge_001'],
])('a destroyed city is built up elsewhere once the player has read of it: %s', (push, text) => {
  const [ask, move] = [vi.fn(), vi.fn()]
  replaceService('confirm', { insist: ask })
  replaceService('worldPushes', { PushWorldMapMyPointChange: move })
  const send = vi.spyOn(NET, 'send').mockImplementation((_id, _params, done) => {
    done?.(new Reply<any>(0, '{"point":{"x":3,"y":4}}'))
  })
  pushed('PUSH_WORLD_DESTORYED', push)
  expect([ask.mock.calls.map(([{ content }]) => content), send.mock.calls]).toEqual([[text], []])
  ask.mock.calls[0]![0].sureCallBack()
  expect(send.mock.calls[0]![0]).toBe(RequestId.WORLD_DESSTORYED_CONFIRM)
  expect(move.mock.calls).toEqual([[{ x: 3, y: 4 }]])
})

test('the world map jumps to a place that was found', () => {
  expect(pushed('PUSH_FIND_REFUGEECAMP', { x: 0, y: 5 })).toEqual(['WorldMapJumpToTile {"x":0,"y":5}'])
  expect(pushed('PUSH_ITEM_GET_MONSTER', { y: 5 })).toEqual([])
})

test('a known site changes in place, and counts for the alliance that won it', () => {
  const known = user().getWorldSitgeById(20)
  expect(pushed('WORLD_SITE_PUSH', site(20, 2, { activityAid: 7, state: 1 }))).toEqual([
    'WorldSite_Update 20',
  ])
  expect(user().getWorldSitgeById(20)).toBe(known)
  expect([known?.State, known?.Owner.Uid]).toEqual([1, 0])
  expect([user().getWorldSiteNumOwned(7), user().getWorldSiteNumOwned(8)]).toEqual([1, 0])
  expect(user().getWorldSiteByDisplayId(known!.DistrictData!.display_id)).toBe(known)
})

test('the main screen warns while anybody attacks', () => {
  const warned: boolean[] = []
  replaceService('mainUI', { showAlert: () => warned.push(user().AttackArmies.length > 0) })
  for (const attackState of [1, 1, undefined]) pushed('PUSH_ATTACK_ARMIES', { uid: 5, attackState })
  expect(user().AttackArmies).toEqual([5])
  pushed('PUSH_ATTACK_ARMIES', { uid: '5', attackState: 0 })
  expect(user().AttackArmies).toEqual([])
  expect(warned).toEqual([true, true, true, false])
})

test('attacks that ended while the player was away are over after the next login', () => {
  user().UpdateData(<any>{ allPvpAttack: [{ uid: 5, attackState: 1 }, null, { uid: 5, attackState: 1 }] })
  expect(user().AttackArmies).toEqual([5])
  user().UpdateData({})
  expect(user().AttackArmies).toEqual([5])
  user().UpdateData({ allPvpAttack: [] })
  expect(user().AttackArmies).toEqual([])
})
