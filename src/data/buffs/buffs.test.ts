/*
 * Checks how effects add up under filters, and that a temporary effect counts by server time
 * alone.
 */
import { beforeEach, expect, test } from 'vitest'
import { startAnew } from '#/tests/pushed'
import { DATA } from '@/data'
import { FakeHost, installHost } from '@/engine'

const ARMY = 111
const state = (endTime: number) => ({ stateId: 1, effectId: 111101, effectValue: 500, startTime: 0, endTime })

beforeEach(() => startAnew())

test('effects add up for whom they are about', () => {
  const { Buff } = DATA.UserData
  DATA.UserData.UpdateBuffs([
    { id: 111101, val: 1000 },
    { id: 111201, val: 300 },
    // Its unit counts nowhere, and of the other there is no row.
    { id: 190001, val: 7 },
    { id: 5, val: 7 },
  ])
  const percent = (...filters: (string | number)[]) => Buff.getBuffPercentValue(ARMY, ...filters)
  // 1000 and 300 make 1300, read as 0.13. The filter's value may be a number or a text, since it
  // is compared as text.
  expect([percent(), percent('ArmyType', 101), percent('ArmyType', '201')]).toEqual([0.13, 0.1, 0.03])
  expect(percent('MarchType', 101)).toBe(0)
  // An update replaces the effect's value instead of adding to it, so only the 300 remain.
  DATA.UserData.UpdateBuff({ id: 111101, val: 0 })
  expect(percent()).toBe(0.03)
})

test('a state counts until it ends, also when the clock is set back', () => {
  const host = new FakeHost(100_000)
  installHost(host)
  DATA.UpdateServerTime(100)
  const { Buff } = DATA.UserData
  const power = () => Buff.getValueWithBuff(100, ARMY, true)
  Buff.UpdateState(state(110))
  expect([power(), Buff.getStateDataByBuffId(111101)?.Id]).toEqual([105, 1])
  host.advance(10)
  expect([power(), Buff.getStateDataByBuffId(111101)]).toEqual([100, undefined])
  // 109 lies before the sums cached at 110 began to hold, so they are counted anew, and the state
  // that ends at 110 is live again.
  DATA.UpdateServerTime(109)
  expect(power()).toBe(105)
})
