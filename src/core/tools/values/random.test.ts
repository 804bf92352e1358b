/*
 * Checks the seeded sequence of `random` and the bounds of the draws built on it or on the host.
 */
import { beforeEach, expect, test } from 'vitest'
import { FakeHost, installHost } from '@/engine'
import { GameTools } from '..'

beforeEach(() => installHost(new FakeHost()))

test('a seed is followed by the same numbers', () => {
  GameTools.randomSeed = 12_345
  expect(GameTools.random()).toBeCloseTo(0.65515, 5)
  expect(GameTools.randomSeed).toBe(1_406_932_606)
  // The setter keeps 31 bits, so this starts from 1000000000. The product then exceeds 2 ** 53,
  // and its rounding shapes the expected seed.
  GameTools.randomSeed = 2 ** 31 + 1_000_000_000
  GameTools.random()
  expect(GameTools.randomSeed).toBe(1_182_020_096)
})

test('which ends a draw includes', () => {
  const drawn = (draw: () => number) => [...new Set(Array.from({ length: 500 }, draw))].sort()
  expect(drawn(() => GameTools.rnd(1, 6))).toEqual([1, 2, 3, 4, 5, 6])
  expect(drawn(() => GameTools.getRandomNum(1, 4))).toEqual([1, 2, 3])
  expect(drawn(() => GameTools.ranFixedNumber([7, 8]))).toEqual([7, 8])
  expect(GameTools.ranFixedNumber([])).toBe(0)
})
