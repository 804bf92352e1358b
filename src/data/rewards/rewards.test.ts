/*
 * Checks what a RewardConverter makes of config rows, scaled coin entries and server rewards. The
 * table of rows runs through flat, which chains both conversion steps and keeps three fields of
 * each entry. The other tests call the converter directly, and one of them steers the player's
 * level and income through DATA.UserData.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import type { ItemAmount } from '#/protocol/rewards'
import { startAnew } from '#/tests/pushed'
import { DATA } from '@/data'
import { RewardConverter } from '.'

const rewards = new RewardConverter()
const flat = (row: object) =>
  rewards
    .convertCommonRewardToArr(rewards.convertClientConfigRewardToCommonReward(row))
    .map(({ rewardType, configId, count }) => [rewardType, configId, count])

beforeEach(startAnew)

// Lists pair up by position. In the last case "luck" is dropped together with its 20, so "Oil"
// still gets 1.5, whatever its capital letter.
test.each([
  ['a resource', { coin: 100 }, [[1, -1, 100]]],
  ['pairs as far as both lists go', { item: '1001|1002', num: '5' }, [[13, 1001, 5]]],
  ['one list without the other', { item: '1001', num: '' }, []],
  [
    'units and buildings',
    { army_id: 10001, army_num: 2, building: '1701', building_num: '1' },
    [
      [101, 10001, 2],
      [1001, 1701, 1],
    ],
  ],
  [
    'chance resources that exist',
    { resource: 'gold|luck|Oil', resource_num: '10|20|1.5' },
    [
      [4, -1, 10],
      [3, -1, 1.5],
    ],
  ],
])('a row with %s', (_, row, entries) => {
  expect(flat(row)).toEqual(entries)
})

test('scaled coins follow the income, and never fall below a share of a house', () => {
  DATA.UserData.Level = 3
  const income = vi.spyOn(DATA.UserData, 'getPerSecondCoin').mockReturnValue(1000)
  expect(rewards.getNewRewardCoin({ newReward: '1|3' })).toBe(30_000)
  income.mockReturnValue(0)
  const least = rewards.getNewRewardCoin({ newReward: '1|3' })
  expect(least).toBeGreaterThan(0)
  // The precision of -1 allows a difference of just under 5, which leaves room for rounding when
  // the amount doubles.
  expect(rewards.getNewRewardCoin({ newReward: '1|6' })).toBeCloseTo(2 * least, -1)
  expect(rewards.getNewRewardCoin({ newReward: '2|3' })).toBe(0)
})

test('a reward from the server; honour is in it, but not shown', () => {
  // The second item has no count, so the list below leaves it out.
  const reward = rewards.convertServerRewardToCommonReward({
    resource: { honor: 50, gold: 2 },
    exp: 7,
    items: [{ itemId: 200003, itemCount: 1 }, { itemId: 2 } as ItemAmount],
    armys: [{ itemId: 10001, itemCount: 3 }],
  })
  expect(reward.honor?.count).toBe(50)
  expect(rewards.getRewardsArr(reward).map(({ type, id, count }) => [type, id, count])).toEqual([
    [101, 10001, 3],
    [4, 4, 2],
    [12, 12, 7],
    [13, 200003, 1],
  ])
  expect(rewards.getRewardsArrById(1)).toEqual([])
})
