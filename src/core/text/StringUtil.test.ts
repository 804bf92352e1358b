/*
 * Pins the exact texts that the string helpers return, mostly as pairs of a call and its result.
 * The cases sit at the edges: rounding that carries over, as 12.96 becoming "13.0%", numbers too
 * small or negative to be grouped, and characters wider than the room left. Times in words have a
 * test of their own.
 */
import { expect, test } from 'vitest'
import { DAY } from '@/core/const/time'
import { StringUtil } from '.'

const { cutStr, formatNumber, formatPercent, formatTimers, getTimeStr, leftPad } = StringUtil

test.each([
  [StringUtil.getShortFileName('a/b/c.png'), 'c'],
  [StringUtil.getShortFileName('a.b/c'), ''],
  [StringUtil.getFileExt('a.b/c'), 'c'],

  [formatPercent(0), '0%'],
  [formatPercent(0.125), '12.5%'],
  [formatPercent(0.12345), '12.3%'],
  [formatPercent(0.1235), '12.4%'],
  [formatPercent(0.07), '7.0%'],
  [formatPercent(0.1296), '13.0%'],
  [formatPercent(0.9996), '100.0%'],
  [formatPercent(-0.125), '-12.5%'],
  [formatPercent(1e-9), '0.0%'],

  [formatNumber(999.5), '999.5'],
  [formatNumber(-5000), '-5000'],
  [formatNumber(1000), '1,000'],
  [formatNumber(1234.5678), '1,234.5678'],
  [formatNumber('1234567.80'), '1,234,567.80'],

  [formatTimers(0), '00:00:00'],
  [formatTimers(3661), '01:01:01'],
  [formatTimers(59, 1), '59'],
  [formatTimers(59, 4), '0d:00:00:59'],
  [formatTimers(3600, 1), '01:00'],
  [formatTimers(DAY + 5), '1d 00:00:05'],

  [leftPad('7', 3, '0'), '007'],
  [leftPad('1234', 2), '1234'],
  [leftPad('x', 4, 'ab'), 'ababx'],

  [getTimeStr('soon'), '0s'],
  [getTimeStr(-5), '0s'],
  [getTimeStr(1250), '1.3s'],
  [getTimeStr(1050), '1.1s'],
  [getTimeStr(40), '0.0s'],

  [cutStr('abcdef', 4), 'abcd'],
  [cutStr('中文字', 5), '中文'],
  [cutStr('a😀b', 4), 'a'],
  [cutStr('a😀b', 5), 'a😀'],
])('%s', (text, expected) => expect(text).toBe(expected))

test('a time in words leaves out minutes and seconds that are zero', () => {
  // No language is loaded, so each unit shows as its id.
  const [day, hour, minute, second] = ['100004', '100005', '100006', '100007']
  // `map` also passes the index, which this function ignores; `formatTimers` would take it for
  // `fields`.
  const times = [0, 5.5, 3600, DAY, DAY + 3661].map(StringUtil.formatTimeSecondsToSimplify)
  // Zero seconds still show the minutes, since there are no hours to show instead.
  expect(times).toEqual([
    `00${minute}`,
    `00${minute}05${second}`,
    `01${hour}`,
    `1${day}00${hour}`,
    `1${day}01${hour}01${minute}01${second}`,
  ])
})
