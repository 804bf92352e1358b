/*
 * Checks the time helpers of `GameTools` against fixed inputs: durations as text, dates in two
 * languages, and the turn of the day. Before each test the services are cleared and a fresh fake
 * host goes in, so no clock or language carries over.
 */
import { beforeEach, expect, test } from 'vitest'
import { DAY } from '@/core/const/time'
import { DATA } from '@/data'
import { FakeHost, installHost } from '@/engine'
import { purgeServices, replaceService } from '@/framework/service'
import { GameTools } from '..'

/**
 * Two ids stand for hours, with different texts, so that a row shows which one a function took:
 * 3600 gives "1h" or "1hours".
 */
const UNITS: Record<string, string> = {
  100024: 'mo',
  100004: 'd',
  100005: 'hours',
  100023: 'h',
  100006: 'm',
  100007: 's',
}
/**
 * The stub reads this at each call, so a test can switch the language halfway.
 */
let language: string

/**
 * In seconds. Months count from 0 as in `Date.UTC`, so `at(2026, 2, 5)` is 5 March.
 */
const at = (...fields: [number, number, number, number?, number?, number?]) => Date.UTC(...fields) / 1000

beforeEach(() => {
  purgeServices()
  installHost(new FakeHost())
  language = 'en'
  replaceService('local', { getText: id => UNITS[id]!, getLanguage: () => language })
})

// Fractions round up: 59.1 shows as a full minute, and -5.5 as -5.
test.each([
  // seconds, clock, clock with days, two units, one unit, one unit with months
  [0, '', '', '0s', '0s', ''],
  [0.2, '00:00:01', '00:00:01', '1s', '1s', '1s'],
  [59.1, '00:01:00', '00:01:00', '1m', '1m', '1m'],
  [3600, '01:00:00', '01:00:00', '1h', '1h', '1hours'],
  [3700, '01:01:40', '01:01:40', '1h1m', '1h', '1hours'],
  [DAY + 3661, '25:01:01', '1d01:01:01', '1d1h', '1d', '1d'],
  [DAY + 61, '24:01:01', '1d00:01:01', '1d', '1d', '1d'],
  [29 * DAY, '696:00:00', '29d00:00:00', '29d', '29d', '29d'],
  [61 * DAY, '1464:00:00', '61d00:00:00', '61d', '61d', '2mo'],
  [-5.5, '', '', '-5s', '-5s', ''],
])('%d seconds', (time, ...shown) => {
  const { getSimpleTimeShow, getShortTimeShow, getShortTimeShowSingle, getTimeShow } = GameTools
  expect([
    getSimpleTimeShow(time),
    getSimpleTimeShow(time, true),
    getShortTimeShow(time),
    getShortTimeShowSingle(time),
    getTimeShow(time),
  ]).toEqual(shown)
})

test('dates in the style of the language', () => {
  const { GetTimeShow, GetTimeShowOnlyDay, GetTimeShow_Day, GetTimeShow_Day2 } = GameTools
  const shown = () =>
    [GetTimeShow, GetTimeShowOnlyDay, GetTimeShow_Day, GetTimeShow_Day2].map(show =>
      show(at(2026, 2, 5, 17, 4, 9)),
    )
  expect(shown()).toEqual(['3-05 17:04:09', '17:04:09', '2026-03-05', '2026/03/05'])
  language = 'zh_cn'
  expect(shown()).toEqual(['3月05日 17:04:09', '17:04:09', '2026年03月05日', '2026/03/05'])
})

test('a day ends at the device’s midnight; only the stamp goes by the device’s clock', () => {
  // New Year's Eve eight hours east of UTC. The server's clock is a minute ahead.
  const midnight = at(2026, 11, 31, 16)
  const pass = (second: number) => {
    // The host counts milliseconds and runs 60 seconds behind the server time set below.
    installHost(Object.assign(new FakeHost(1000 * (second - 60)), { timeZone: 8 }))
    DATA.UpdateServerTime(second)
    const { getCountdownToZero, isTimeZero, isSameDayStampS, GetTimeOfDay } = GameTools
    return [getCountdownToZero(), isTimeZero(), isSameDayStampS(midnight - 1), GetTimeOfDay()]
  }
  expect(pass(midnight - 1)).toEqual(['00:00:00', true, true, 372])
  // The server's day has turned, but the device still shows 23:59, so the last value stays.
  expect(pass(midnight)).toEqual(['23:59:59', false, false, 372])
  expect(pass(midnight + 60)).toEqual(['23:58:59', false, false, 1])
  expect(GameTools.getZeroTimeByTime(midnight - 0.1)).toBe(midnight - DAY)
})
