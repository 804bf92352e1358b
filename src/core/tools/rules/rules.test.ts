import { beforeEach, expect, test, vi } from 'vitest'
import { smallTable } from '#/tests/smallTable'
import { SETTING } from '@/core/const/settings'
import { purgeServices, replaceService } from '@/framework/service'
import { GameTools } from '..'
import { bonusText } from './bonus'
import { percentOf, speedUpPrice } from './prices'

const COIN = 1
const OIL = 3

/**
 * Each call replaces the whole table, so a setting left out falls back to its default. Object keys
 * arrive as strings and are turned back into numeric ids.
 */
const config = (values: Record<number, string>) =>
  smallTable('data_config', ...Object.entries(values).map(([id, value]) => ({ id: Number(id), value })))

beforeEach(() => {
  purgeServices()
  // Texts come back as their id followed by the values, so expectations name ids and depend on no
  // language.
  replaceService('local', { getText: (id, ...values) => [id, ...values].join(' ') })
})

test('ending a waiting time costs 1 to 1000 gold', () => {
  config({ [SETTING.speedUpRates]: '1|0.5|0.25', [SETTING.healingRates]: '0.5' })
  // With 1, 0.5 and 0.25 gold a minute, 7200 seconds cost 60 + 60 × 0.5 = 90 and a full day 60 +
  // 1380 × 0.5 = 750. Two days would come to 1110 and are cut to 1000. Negative and zero times are
  // lifted to 1.
  const prices = [-5, 0, 1800, 7200, 86400, 2 * 86400].map(seconds => GameTools.GetCDGold(seconds))
  expect(prices).toEqual([1, 1, 30, 90, 750, 1000])
  // A little over 30 minutes at 0.5 is just above 15, so the started gold piece counts in full.
  expect(GameTools.GetCDGold(1801, true)).toBe(16)
})

test('fractions add nothing to prices and per cents', () => {
  // 50 minutes at 0.14 give slightly more than 7 in floating point, which a bare `Math.ceil` would
  // turn into 8. A real fraction such as 33.33 still rounds up to 34.
  expect([speedUpPrice(3000, '0.14'), percentOf(700, 10_000), percentOf(1, 3)]).toEqual([7, 7, 34])
})

test('a bonus is worded as a share only if it counts hundredths of a per cent', () => {
  const texts = [10_000, 100, 1].map(value_type => bonusText({ value_type }, 1250, { digits: 2 }))
  expect(texts).toEqual(['12.50%', '1250', '1250'])
})

test('a building costs more with each that stands, up to a price and a number', () => {
  const user = {
    // The rules read just the length, so an array of empty places will do. `owned` is read at each
    // call, which lets `told` change it.
    getBuildingArrayByBuildingId: () => Array(owned),
    Resource: { getResource: (type: number) => (type === COIN ? 200 : 0) },
  }
  replaceService('userData', user as any)
  let owned = 0
  smallTable(
    'building',
    { id: 1, build_coin: '0,200,300', build_oli: '0,0,0,5', build_count: 4 },
    { id: 2, build_coin: 'x', build_oli: '', build_count: 0 },
  )
  const told = (count: number) => {
    owned = count
    return GameTools.BuildBuildingCheck(1)
  }
  const noCoins = 'resource_short 100020'
  // With 200 coins, the second building at 200 is just affordable and the third at 300 is not.
  // Nine buildings are past the end of the list, so the last price, 300, applies.
  expect([0, 1, 2, 9].map(told)).toEqual(['', '', noCoins, noCoins])
  // Asked directly, because the building's check reports coins first and would hide the missing
  // oil.
  expect(GameTools.CheckResourceEnough(OIL, '0,0,0,5', 9)).toBe('resource_short 100019')
  expect([GameTools.BuildBuildingCheck('2'), GameTools.BuildBuildingCheck(3)]).toEqual(['', ''])
  const full = (id: number, build_count: number) => GameTools.CheckBuildingNumMax({ id, build_count })
  // Nine are still owned from the last call of `told`. A `build_count` of 0 means no limit.
  expect([full(1, 9), full(1, 10), full(2, 0)]).toEqual([true, false, false])
})

test('a science can be learned after those that it builds on', () => {
  const row = (id: number, group_id: number, level: number, condition_science: string, more = {}) => ({
    id,
    group_id,
    level,
    condition_science,
    tree_type: 1,
    unlock_level: 5,
    item_id: 7,
    item_amount: 2,
    ...more,
  })
  const rows = [
    row(11, 1, 1, '0'),
    row(12, 1, 2, '0'),
    row(21, 2, 1, '12,99', { unlock_level: 6 }),
    row(31, 3, 1, '0', { tree_type: 2, item_amount: 3 }),
  ]
  smallTable('science', ...rows)
  // Group 1 stands at level 1, while row 21 asks for row 12, which is level 2 of that group. Ids
  // without a row, such as 0 and 99, ask for nothing.
  const learned = new Map([[1, { ScienceId: 11, Data: rows[0] }]])
  const user = {
    Level: 6,
    getItemAmount: () => 2,
    getScienceByGroupId: (group: number) => learned.get(group),
  }
  replaceService('userData', user as any)
  const ready = () => rows.map(one => GameTools.CheckScienceLevelUpConditionEnough(one as any))

  expect(ready()).toEqual([true, true, false, true])
  // Tree 2 fails on items alone: row 31 needs 3 and the player has 2, though its conditions are
  // met. In tree 1, row 11 is already learned and row 12 is the one that can start.
  expect([1, 2, -1].map(GameTools.HaveLevelUpEnableScience)).toEqual([true, false, true])
  learned.set(1, { ScienceId: 12, Data: rows[1] })
  expect(ready()).toEqual([true, true, true, true])
  user.Level = 5
  // At level 5 row 21 is locked again, and rows 11 and 12 are learned, so tree 1 has nothing left
  // to offer.
  expect([ready()[2], GameTools.HaveLevelUpEnableScience()]).toEqual([false, false])
  expect(GameTools.CheckScienceLevelUpEnable(undefined)).toBe(false)
})

test('the last video of the day', () => {
  const ShowTips = vi.fn()
  replaceService('ui', { ShowTips })
  replaceService('userData', { GoldVideoCount: 10 })
  config({ [SETTING.videosADay]: '11' })
  expect(GameTools.CheckVideoShowMax()).toBe(false)
  // Without its row the limit drops from 11 to the default 10, which the count of 10 has reached.
  config({ 1: '' })
  expect([GameTools.CheckVideoShowMax(false), ShowTips.mock.calls]).toEqual([true, []])
  expect([GameTools.CheckVideoShowMax(), ShowTips.mock.calls]).toEqual([true, [['10002710/10101002']]])
})

test('chances show where a draw publishes them', () => {
  const OpenUI = vi.fn()
  replaceService('ui', { OpenUI })
  smallTable('probability', { id: 1, type: 1, para: 1 })
  // The text "1" doesn't match the number 1 in the row, so this call opens nothing.
  GameTools.showProbability(1, '1')
  GameTools.showProbability(1, 1)
  expect(OpenUI.mock.calls).toEqual([['ProbabilityPanel', { type: 1, params: 1 }]])
})

test('quests by their order, then by their ids', () => {
  const quests = ['2 1', '1 9', '1 3'].map(text => {
    const [Order, Id] = text.split(' ').map(Number)
    return { Order: Order!, Id: Id! }
  })
  GameTools.SortQuestList(quests)
  expect(quests.map(({ Order, Id }) => `${Order} ${Id}`)).toEqual(['1 3', '1 9', '2 1'])
})
