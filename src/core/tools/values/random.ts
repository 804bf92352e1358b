import { host } from '@/engine'
import { seed } from './seed'

/** 0 up to, but not including, 1; the same row of numbers after the same `randomSeed`. */
export const random = (): number => seed.next() / 2 ** 31

/** A whole number, both ends included. */
export const rnd = (low = 0, high = 1): number => Math.floor(random() * (high - low + 1)) + low

/** One of the list; 0 when it is empty. */
export const ranFixedNumber = <T>(list: readonly T[]): T | 0 =>
  list.length > 0 ? list[rnd(0, list.length - 1)]! : 0

/** A whole number from `min` up to, but not including, `max`; leaves `randomSeed` alone. `GetRandomNum` includes it. */
export const getRandomNum = (min: number, max: number): number =>
  Math.floor(host().random() * (max - min) + min)
