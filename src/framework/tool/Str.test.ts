/*
 * Holds the text helpers to examples: a table of direct calls with their results, then blanks,
 * versions and dates. The table's calls run while it is being built, before a test starts, so one
 * that throws there stops the whole suite and not just its row. Both date tests first install a
 * FakeHost with time zone 3, because the expected texts and seconds depend on the host's zone.
 */
import { expect, test } from 'vitest'
import { FakeHost, installHost } from '@/engine'
import { Str } from '.'

test.each([
  [Str.padLeft(7, 2, 0), '07'],
  [Str.padLeft(12345, 4, 0), '2345'],
  [Str.padLeft('abc', 0, ' '), ''],
  [Str.padRight('abc', 2, '-'), 'ab'],
  [Str.getFilename('ui/icons\\a.b.png'), 'a.b'],
  [Str.getFilename('plain'), 'plain'],
  [Str.addFileType('a/Photo.PNG', '.png'), 'a/Photo.PNG'],
  [Str.format('{0}-{1}', 'a'), 'a-{1}'],
  [Str.format('{0}-{1}', '  ', 0), '-0'],
  [Str.format('{0}', '$& {1}'), '$& {1}'],
  [Str.format('{0}', '{1}', 'b'), 'b'],
  [Str.formatObject('{name}: {n}{gone}', { name: '{n}', n: 0 }), '{n}: 0'],
  [Str.formatArray('<{n}>', [{ n: 1 }, { n: 2 }], ','), '<1>,<2>'],
  [Str.formatNumbericThousand(1234567), '1,234,567'],
  [Str.formatNumbericK(999), '999'],
  [Str.formatNumbericK(1_500_000), '1 M'],
  [Str.formatNumbericK(2e15), '2,000 T'],
])('%s', (text, expected) => expect(text).toBe(expected))

test('blank is empty, 0 is not', () => {
  expect([null, '  ', 0, 'a'].map(Str.isEmpty)).toEqual([true, true, false, false])
})

test('versions compare by their numbers', () => {
  expect(Str.versionCompare('2.0.10', '2.1.0')).toBeLessThan(0)
  // 10 against 9 decides at the second number; compared as text, "10" would come before "9".
  expect(Str.versionCompare('2.10', '2.9.1')).toBeGreaterThan(0)
  // A part that is missing counts as 0.
  expect(Str.versionCompare('2.1', '2.1.0')).toBe(0)
})

test('a date follows its pattern, the first run of each letter only', () => {
  installHost(Object.assign(new FakeHost(), { timeZone: 3 }))
  // Months count from 0, so 2 is March; 06:07 UTC is 09:07 in zone 3.
  const date = new Date(Date.UTC(2026, 2, 5, 6, 7, 4, 45))
  // "SS" keeps the first two digits of "045", and in "d dd" the second run stays as it is.
  const patterns = ['yy-MM-dd hh:mm:ss', 'M月dd日 hh:mm:ss', 'yyyy q', 'SS', 'd dd']
  expect(patterns.map(pattern => Str.dateTimeFormat(date, pattern))).toEqual([
    '26-03-05 09:07:04',
    '3月05日 09:07:04',
    '2026 1',
    '04',
    '5 dd',
  ])
  expect(Str.dateTime(date)).toBe('2026/03/05 09:07:04:045')
})

test('a custom date keeps the default of each field it lacks', () => {
  installHost(Object.assign(new FakeHost(), { timeZone: 3 }))
  // Takes the zone's 3 hours off again; hour 0 becomes -3, which Date.UTC carries into the day
  // before.
  const at = (...[year, month, day, hour = 0]: [number, number, number, number?]) =>
    Date.UTC(year, month, day, hour - 3) / 1000
  expect(Str.customDateToTimestamp('2019-05-01-10-00-00')).toBe(at(2019, 4, 1, 10))
  // "19" lacks four digits, so the year stays 1990.
  expect(Str.customDateToTimestamp('19')).toBe(at(1990, 0, 1))
  // "x" leaves the month at 1, while 3 still counts as the day by its place.
  expect(Str.customDateToTimestamp('2019-x-3')).toBe(at(2019, 0, 3))
})
