/*
 * Covers reading records by path, bit flags, numbers read from text, removal from lists, and
 * random choice. Most cases put several calls into one array and compare it with the results in
 * the same order, so a new call needs its result at the same place. The random case installs its
 * own host and sets what it draws, which makes chance repeatable.
 */
import { expect, test } from 'vitest'
import { FakeHost, installHost } from '@/engine'
import { Ary, Enum, NumUtil, Obj, Random } from '.'

test('a path through a record ends in its value or in the default', () => {
  const reply = { a: { b: 0, text: '12abc', word: 'abc', five: 5, flag: true } }
  // The 0 at the end of a path is a value and not a gap. As a number "12abc" gives 12, "abc" gives
  // NaN rather than the default, and a flag gives the default.
  expect([
    Obj.getPropertyByNames(reply, 7, 'a', 'b'),
    Obj.getPropertyByNames(reply, 7, 'a', 'b', 'c'),
    Obj.getPropertyByNames(reply, 7, 'x', 'b'),
    Obj.getPropertyByNames(null, 7, 'a'),
    Obj.getPropertyByNames(reply, 7),
    Obj.getPropertyNumberByNames(reply, 7, 'a', 'text'),
    Obj.getPropertyNumberByNames(reply, 7, 'a', 'word'),
    Obj.getPropertyNumberByNames(reply, 7, 'a', 'flag'),
    Obj.getPropertyStringByNames(reply, 'none', 'a', 'five'),
    Obj.getPropertyStringByNames(reply, 'none', 'a', 'flag'),
  ]).toEqual([0, 7, 7, 7, 7, 12, Number.NaN, 7, '5', 'none'])
  expect([Obj.getProperty({ n: 0 }, 'n', 7), Obj.getProperty({ n: null }, 'n', 7)]).toEqual([0, 7])
})

test('flags come and go together', () => {
  // 6 is 4 + 2 and 5 lacks the 2, so it is not contained: all bits are needed.
  expect([Enum.contain(5, 4), Enum.contain(5, 6), Enum.contain(5, 0), Enum.contain(null, 0)]).toEqual([
    true,
    false,
    true,
    false,
  ])
  // remove takes the flags only when all are there: 5 lacks the 2 and stays 5, while 7 falls to 1.
  expect([
    Enum.add(null, 6),
    Enum.add(1, 6),
    Enum.remove(5, 6),
    Enum.remove(7, 6),
    Enum.remove(7, null),
  ]).toEqual([6, 7, 5, 1, 7])
})

test('a number is read from the start of a text', () => {
  expect(
    ['42abc', 'abc', 12.7, '0x1f', null, Number.POSITIVE_INFINITY].map(x => NumUtil.toInt(x, -1)),
  ).toEqual([42, -1, 12, 31, -1, -1])
  expect(['1.5e3', '.5x', 'Infinity', undefined].map(x => NumUtil.toFloat(x, -1))).toEqual([
    1500, 0.5, -1, -1,
  ])
})

test('only what is there is removed from a list', () => {
  const list = [1, 2, 1]
  // Only the first 1 goes; the later one stays.
  Ary.remove(list, 1)
  Ary.remove(list, 3)
  expect(list).toEqual([2, 1])
})

test('chance favours what lies between the ends, and the earlier of two neighbours', () => {
  const chance = new FakeHost()
  installHost(chance)
  const drawn = <T>(draw: () => T) =>
    [0, 0.24, 0.26, 0.74, 0.76, 0.99].map(next => {
      // Replaced before each draw, so every result belongs to one known number.
      chance.random = () => next
      return draw()
    })
  // Rounding 0.24 * 2 = 0.48 gives 0 and 0.26 * 2 = 0.52 gives 1, so each end gets a quarter of
  // the range and the middle half.
  expect(drawn(() => Random.getInt(0, 2))).toEqual([0, 0, 1, 1, 2, 2])
  // "a" still comes up at 0.26, beyond the quarter that its weight of 1 in 4 would give.
  expect(drawn(() => Random.getArrayByProbability(['a', 'b'], [1, 3])).join('')).toBe('aaabbb')
  expect(Random.getArrayByProbability(['a', 'b'], [1])).toBeUndefined()
  expect(Random.getArray([])).toBeUndefined()
  // Sorted before comparing, since only the content is fixed: each element exactly once.
  expect(drawn(() => Random.toArray([1, 2, 3]).sort().join(''))).toEqual(Array(6).fill('123'))
})
