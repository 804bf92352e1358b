/*
 * Checks how pushes about the home map change the user data and which events they cause, and in
 * what order. A fixed home with one building, one army and one area is loaded before each test.
 * The table then plays one push per row, and a last test covers answers that must leave the home
 * alone.
 */
import { beforeEach, expect, test } from 'vitest'
import { pushed, startAnew } from '#/tests/pushed'
import { DATA } from '@/data'

/**
 * `more` is spread last, so a row can override the defaults.
 */
const building = (id: number | string, x: number, y: number, more = {}) => ({
  id,
  buildingId: 1701,
  x,
  y,
  state: 0,
  proTime: 0,
  ...more,
})
const army = (id: number, x: number, y: number, more = {}) => ({ id, armyId: 10001, x, y, ...more })
const user = () => DATA.UserData
/**
 * Point keys are x * 1000 + y, so (10, 20) is 10020. The default sort compares them as text, which
 * is why 9021 comes after 30030 in the expected lists.
 */
const taken = () => [...user().HomeItemPoints.keys()].sort()

beforeEach(() => {
  startAnew()
  // The building at (10, 20) takes four points: 10020, 9021, 11021 and 10022. The army takes only
  // 30030. The area text '805' reads back as the number 805.
  user().UpdateData({ buildings: [building(1, 10, 20)], armys: [army(5, 30, 30)], areas: '805' })
})

/**
 * Builds the form in which `pushed` reports an event with an object: the name, a space and the
 * JSON, so the order of keys matters.
 */
const events = (names: string, data: object) => [names, JSON.stringify(data)].join(' ')

// Each row holds a push, its payload, the expected events, a reader and the state it must return.
// An army with both `bx` and `by` is told as a move, but with only `bx`, or with state 2, as an
// update. A population of -3 reads back as 0. The point at (12, 22) takes 12022, 13023, 11023 and
// 12024. The three generated rows show that a won area without armies brings no
// AreaBattleComplete.
test.each([
  ['PUSH_BUILDING', building(1, 10, 24), ['Building_Update 1'], () => user().Buildings.length, 1],
  [
    'PUSH_BUILDINGS',
    { buildings: [building(2, 20, 20)] },
    [events('Buildings_Update', [building(2, 20, 20)]), events('Buildings_Update', [building(2, 20, 20)])],
    () => user().Buildings.map(({ Id }) => Id),
    ['1', '2'],
  ],
  [
    'PUSH_AutoCollect',
    { buildings: [], collect: [{ buildingid: 1 }] },
    ['Buildings_Update []', 'Buildings_Update []', 'Auto_Collect [{"buildingid":1}]'],
    () => user().Buildings.length,
    1,
  ],
  [
    'BUILDING_INFO_LIST',
    { updateBuilds: [building(3, 20, 20), null, building(4, 20, 24)] },
    ['Building_Update 3', 'Building_Update 4'],
    () => user().Buildings.length,
    3,
  ],
  ['DROP_BUILDING', { id: '1' }, ['Building_Drop "1"'], taken, [30030]],
  [
    'DROP_BUILDING_LIST',
    { delBuilds: [{ id: 9 }, { id: 1 }] },
    ['Building_Drop 9', 'Building_Drop 1'],
    taken,
    [30030],
  ],
  [
    'PUSH_ARMY',
    army(5, 31, 31, { bx: 1, by: 1 }),
    [events('Army_Move', army(5, 31, 31, { bx: 1, by: 1 })), 'Armys_Update'],
    () => user().getArmyByPosId(31031)?.Id,
    5,
  ],
  [
    'PUSH_ARMY',
    army(5, 31, 31, { bx: 1, by: 1, state: 2 }),
    ['Army_Update 5', 'Armys_Update'],
    () => user().Armys[0]?.Producing,
    true,
  ],
  ['PUSH_ARMY', army(6, 31, 31, { bx: 1 }), ['Army_Update 6', 'Armys_Update'], () => user().Armys.length, 2],
  [
    'ARMY_INFO_LIST',
    { updateArmys: [army(5, 30, 30), army(6, 31, 31)] },
    ['Army_Update 5', 'Army_Update 6', 'Armys_Update'],
    () => user().Armys.length,
    2,
  ],
  ['ARMY_INFO_LIST', { updateArmys: [] }, [], () => user().Armys.length, 1],
  ['DELETE_ARMY', { id: 5 }, ['Army_Drop {"id":5}', 'Armys_Update'], () => user().Armys, []],
  [
    'ARMY_DROP_LIST',
    { delArmys: [{ id: 5 }, { id: 9 }] },
    ['Army_Drop {"id":5}', 'Army_Drop {"id":9}', 'Armys_Update'],
    () => user().Armys,
    [],
  ],
  [
    'PUSH_POINT',
    { data: [{ x: 12, y: 22, im: true, li: [{ i: 6, t: 3 }] }] },
    ['MapPoint_Update'],
    () => [...user().HomeObstaclePoints.keys()],
    [12022, 13023, 11023, 12024],
  ],
  ['PUSH_AREA', { areaId: 806 }, ['Area_Update'], () => user().Areas, [805, 806]],
  ['PUSH_UNLOCK_OCEAN', { unlockOcean: 2 }, ['UpdateUnlockOcean'], () => user().UnlockOcean, 2],
  [
    'PUSH_PEOPLE',
    { pop: -3, popLimit: 9 },
    ['People_Update'],
    () => [user().People, user().PeopleMax],
    [0, 9],
  ],
  [
    'PUSH_TILE_PVE',
    { msgType: 1, nowAreaWar: { areaId: 705, pve_node: { armyList: [1] } } },
    ['DoPreloadFightStaffs 705', 'TilePVEPush {"tid":705}'],
    () => user().GetTilePveData('705')?.ani,
    true,
  ],
  [
    'PUSH_TILE_PVE',
    { msgType: '2', nowAreaWar: { areaId: 705, pve_node: { armyList: [1] } } },
    [
      'DoPreloadFightStaffs 705',
      'TilePVEPush {"tid":705}',
      'AreaBattleComplete {"msgType":"2","nowAreaWar":{"areaId":705,"pve_node":{"armyList":[1]},"ani":true}}',
    ],
    () => user().checkMonsterAreaAround(605),
    true,
  ],
  ...[{}, { pve_node: {} }, { pve_node: { armyList: [] } }].map(
    army =>
      [
        'PUSH_TILE_PVE',
        { msgType: 2, nowAreaWar: { areaId: 705, ...army } },
        ['DoPreloadFightStaffs 705', 'TilePVEPush {"tid":705}'],
        () => user().TilePveMap.size,
        1,
      ] as const,
  ),
  ['PUSH_CLEAROBSTACLE', { x: 1 }, [], taken, [10020, 10022, 11021, 30030, 9021]],
] as const)('%s %j', (name, data, events, read, state) => {
  expect(pushed(name, data)).toEqual(events)
  // The reader is a function so that it looks at the store after the push, not when the table is
  // built.
  expect(read()).toEqual(state)
})

test('a refusal or a broken payload changes nothing', () => {
  // Building 1 exists, so it is the 3 that keeps it from being dropped.
  expect(pushed('DROP_BUILDING', { id: 1 }, 3)).toEqual([])
  // The JSON is cut off, so no event is told.
  expect(pushed('PUSH_BUILDING', '{"id":')).toEqual([])
  expect(user().Buildings.length).toBe(1)
})
