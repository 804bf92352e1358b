/*
 * Sends player pushes through `pushed` and checks the events raised, in order, and then the state
 * left in `DATA.UserData`. Each test starts from the same player at server time 10000, so the
 * expected numbers follow from that login plus the push. Two further tests cover energy that
 * returns with time and values that are no numbers.
 */
import { beforeEach, expect, test } from 'vitest'
import { pushed, startAnew } from '#/tests/pushed'
import type { GameDefine } from '@/core/const'
import { DATA } from '@/data'
import { FakeHost, installHost } from '@/engine'

const NOW = 10_000
/**
 * Last synced 650 seconds ago at one point per 300 seconds, so two whole steps are due: 3 points
 * read as 5, with 250 seconds to the next. The cap is 10, so 9 points read as 10 and not 11.
 */
const energy = (type: GameDefine.EnergyType, point = 3) => ({
  type,
  point,
  syncTime: NOW - 650,
  restoreSec: 300,
  restorePoint: 1,
  pointMax: 10,
  buyTimes: 0,
})
const user = () => DATA.UserData
let host: FakeHost

beforeEach(() => {
  // The host counts in milliseconds, the server time below in seconds.
  host = new FakeHost(NOW * 1000)
  installHost(host)
  startAnew()
  DATA.UpdateServerTime(NOW)
  // Only energy types 1 and 4 are held from here on, so a push of type 2 raises its event but
  // stores nothing.
  user().UpdateData({ level: 5, exp: 10, resource: { coin: 100, honor: 50 }, energy: [energy(1), energy(4)] })
})

const queue = { id: 3, type: 2, durationTime: -1 }
const slot = { armyType: 201, pos: 3, itemId: 0 }

// Buff values count in ten-thousandths: 1000 turns 100 into 110, and 2000 read with `false`
// divides, 120 / 1.2 = 100. A time-down that finishes at NOW is already over. A queue sent again
// is updated and moves to the end, hence the ids 4, 3.
test.each([
  [
    'PUSH_RESOURCE',
    { coin: 80, honor: 40, gold: 5, jungong: 2 },
    ['GOLD_ADD 5', 'COIN_SUM 80', 'HONOR_SUM 40', 'HONOR_UPDATE', 'RES_CHANGE', 'Resource_Update'],
    () => [1, 4, 10, 14, 99].map(type => user().Resource.getResource(type)),
    [80, 5, 2, 40, 0],
  ],
  ['PUSH_STAR', { power: 70 }, ['STAR_UPDATE'], () => user().Power, 70],
  [
    'PUSH_ENERGY',
    energy(4, 9),
    ['Energe_AlianceCoinDonateRemainNum', `ENERGY_UPDATE ${JSON.stringify(energy(4, 9))}`],
    () => user().getEnergy(4)?.Point,
    10,
  ],
  [
    'PUSH_ENERGY',
    energy(2),
    [`ENERGY_UPDATE ${JSON.stringify(energy(2))}`],
    () => user().getEnergy(2),
    undefined,
  ],
  ['PUSH_EXP', { level: 5, exp: 12 }, ['PlayerLevelUpUpdateEnd', 'Exp_Update'], () => user().Exp, 12],
  [
    'PUSH_EXP',
    { level: 6, exp: 1 },
    ['PlayerLevelUp 6', 'LEVELUP_SUCCESS', 'PlayerLevelUpUpdate', 'PlayerLevelUpUpdateEnd', 'Exp_Update'],
    () => user().Level,
    6,
  ],
  [
    'PUSH_USER_DATA_COMMON',
    { updateProvice: '2' },
    ['UpdateProviceTimes', 'UserData_Update'],
    () => user().ProviceTimes,
    2,
  ],
  [
    'PUSH_BUFF',
    { id: 109001, val: 1000 },
    ['Buff_Update 109001'],
    () => user().Buff.getValueWithBuff(100, 109, true),
    110,
  ],
  [
    'PUSH_STATE',
    { stateId: '4', effectId: 109001, effectValue: 2000, startTime: 0, endTime: NOW + 1 },
    ['Buff_Update'],
    () => user().Buff.getValueWithBuff(120, 109, false),
    100,
  ],
  [
    'PUSH_TimeDowns',
    { timeDowns: [{ finishTime: NOW }] },
    ['UpdateTimeDowns'],
    () => user().GetTimeDown(),
    [],
  ],
  ['PUSH_TimeDowns', {}, [], () => user().GetTimeDown(), []],
  ['PUSH_ACChargeLevel', { collectorSelfMultiple: 3 }, [], () => user().CollectorSelfMultiple, 3],
  [
    'ORDER_QUEUE_INFO',
    queue,
    [`HospitalOrderQueueAdd ${JSON.stringify(queue)}`],
    () => user().getOrderQueuesByType(2),
    [queue],
  ],
  [
    'ORDER_QUEUES_BATCH_INFO',
    { orderQueues: [queue, { ...queue, id: 4 }, queue] },
    [
      `HospitalOrderQueueAdd ${JSON.stringify(queue)}`,
      `HospitalOrderQueueAdd ${JSON.stringify({ ...queue, id: 4 })}`,
      `UpdateOrderQueue ${JSON.stringify(queue)}`,
    ],
    () => user().OrderQueues.map(({ id }) => id),
    [4, 3],
  ],
  ['ARMY_EQUIP_INFO_PUSH', slot, [], () => user().getArmyEquipIdByTypeAndPos(201, 3), 0],
] as const)('%s %j', (name, data, events, read, state) => {
  expect(pushed(name, data)).toEqual(events)
  expect(read()).toEqual(state)
})

test('energy returns with the time, also on top of points that are set', () => {
  const action = user().getEnergy(1)!
  expect([action.Point, action.LastSecPoint, action.NextPointRecoverTime]).toEqual([5, 5, 250])
  // Setting the points keeps the sync time: 2 plus the 2 due make 4, and the next is still 250
  // seconds off.
  user().setEnergy(1, 2)
  expect([action.Point, action.NextPointRecoverTime]).toEqual([4, 250])
  // 900 seconds now make three steps, 2 + 3 = 5; one second earlier it was still 4.
  host.advance(250)
  expect([action.Point, action.LastSecPoint]).toEqual([5, 4])
  // Takes 20 percent off the 300 seconds, which leaves 240. The 12 points set next lie above the
  // cap of 10: they are kept, and time adds none.
  user().UpdateBuff({ id: 970001, val: 2000 })
  user().UpdateEnergy(energy(1, 12))
  expect([action.RestoreSec, action.Point]).toEqual([240, 12])
})

test('what is no number leaves the known one', () => {
  pushed('PUSH_STAR', { power: 9 })
  pushed('PUSH_PEOPLE', { pop: 3, popLimit: 8 })
  // Fields are judged one by one: coin stays 100 although honor becomes 60.
  pushed('PUSH_RESOURCE', { coin: 'many', honor: 60 })
  // `Number` would turn both values into 0, yet level 5 and experience 10 must survive.
  pushed('PUSH_EXP', { level: null, exp: [] })
  pushed('PUSH_STAR', { power: {} })
  pushed('PUSH_PEOPLE', { pop: 'x', popLimit: 9 })
  const { Resource, Level, Exp, Power, People, PeopleMax } = user()
  expect([Resource.Coin, Resource.Honor, Level, Exp, Power, People, PeopleMax]).toEqual([
    100, 60, 5, 10, 9, 3, 9,
  ])
})
