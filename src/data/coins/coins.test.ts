/*
 * Checks the automatic collector, the income per second and the merging of coin tree replies, with
 * the clock fixed at NOW and a fresh start before each test.
 */
import { beforeEach, expect, test } from 'vitest'
import { startAnew } from '#/tests/pushed'
import { DATA } from '@/data'
import { FakeHost, installHost } from '@/engine'

const NOW = 1200
/** Makes 10 coins a minute. */
const house = (id: number, proTime: number) => ({
  id,
  buildingId: 1701,
  x: 10 * id,
  y: 20,
  state: 0,
  proTime,
})
const collector = (proTime: number) => ({ id: 9, buildingId: 1801, x: 30, y: 30, state: 0, proTime })
const user = () => DATA.UserData

beforeEach(() => {
  installHost(new FakeHost(NOW * 1000))
  startAnew()
  DATA.UpdateServerTime(NOW)
})

test('the collector gathers what was made while it worked, wherever it stands in the list', () => {
  user().UpdateData({
    buildings: [house(1, 1000), house(2, 1151), { ...house(3, 0), broken: 1 }, collector(1150)],
    user_states: [{ stateId: 1, effectId: 109001, effectValue: 1000, startTime: 0, endTime: 9999 }],
  })
  // A begun minute counts whole, and the state lifts 10 coins to 11. From 1000 to 1150 the first
  // house makes 3 × 11 = 33; the second starts after 1150, and the broken one adds nothing.
  expect([user().CacheResource, user().AutoHarvesting()]).toEqual([33, false])
  // The collector now runs to 1300, but gathering stops at the present second, 1200.
  user().UpdateBuilding(collector(1300))
  // Until now: four times from the first house, and once from the second.
  expect([user().CacheResource, user().AutoHarvesting()]).toEqual([55, true])
  user().DeleteBuilding({ id: 2 })
  expect(user().CacheResource).toBe(44)
  user().DeleteBuilding({ id: 9 })
  // Without a collector the gathering ends at second 0, so the first house's 44 coins go too.
  expect([user().Harvester, user().CacheResource]).toEqual([null, 0])
})

test('the income, and what a player of the level could have', () => {
  user().UpdateData({ buildings: [house(1, 0), house(2, 0)], level: 1 })
  expect(user().getPerSecondCoin()).toBeCloseTo(20 / 60)
  expect(user().getPerSecondCoinInTheory()).toBeGreaterThan(1)
  user().UpdateData({ level: 999 })
  // No house row reaches level 999, so there is no best house to multiply.
  expect(user().getPerSecondCoinInTheory()).toBe(0)
})

test('a reply that counts no clicks keeps those of the coin tree', () => {
  user().UpdateSharkMoneyTreeData({ currentClickNum: 4, nowBaseCoin: 7 })
  const tree = user().sharkMoneyTreeData
  user().UpdateSharkMoneyTreeData({ currentClickNum: 0, totalNum: 2, treeSwitch: '1' })
  // The tree was taken before the second reply, which must write into that same object.
  expect(tree).toMatchObject({ currentClickNum: 4, totalNum: 2, treeSwitch: 1, mutipleBaseValue: 0 })
})
