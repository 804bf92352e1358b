export interface Dice {
  /** A whole number from 0 up to, but not including, `count`. */
  below(count: number): number
  pick<T>(among: readonly T[]): T
}

/** Dice of their own: the same seed gives the same throws, whatever else has used `host().random()`. */
export function dice(seed: number): Dice {
  let throws = 0
  const below = (count: number) => Math.floor(count * hash(seed, ++throws))
  return { below, pick: among => among[below(among.length)]! }
}

function hash(a: number, b: number) {
  let h = Math.imul(a, 0x27d4eb2d) ^ Math.imul(b, 0x165667b1)
  h = Math.imul(h ^ (h >>> 15), 0x85ebca6b)
  h = Math.imul(h ^ (h >>> 13), 0xc2b2ae35)
  return ((h ^ (h >>> 16)) >>> 0) / 2 ** 32
}
