import { host } from '@/engine'

/** Seeded random numbers: a battle or a random player's game can be repeated from its seed. */
export class Dice {
  constructor(private state: number) {}

  /** A random number from 0 up to, but not including, 1. */
  next(): number {
    this.state = (this.state + 0x9e3779b9) | 0
    let mixed = Math.imul(this.state ^ (this.state >>> 16), 0x21f0aaad)
    mixed = Math.imul(mixed ^ (mixed >>> 15), 0x735a2d97)
    return ((mixed ^ (mixed >>> 15)) >>> 0) / 2 ** 32
  }

  between(low: number, high: number): number {
    return low + this.next() * (high - low)
  }

  /** A whole number from 0 up to, but not including, `count`. */
  below(count: number): number {
    return Math.floor(this.next() * count)
  }

  chance(share: number): boolean {
    return this.next() < share
  }

  /** Nothing from an empty list. */
  pick<T>(list: readonly T[]): T | undefined {
    return list[this.below(list.length)]
  }

  /** One entry of a list that isn't empty, each as often as its weight says. */
  weighted<T>(list: readonly T[], weightOf: (entry: T) => number): T {
    let left = this.next() * list.reduce((sum, entry) => sum + weightOf(entry), 0)
    return list.find(entry => (left -= weightOf(entry)) < 0) ?? list.at(-1)!
  }
}

/** Dice with a seed from the host, for what nobody needs to repeat. */
export const freshDice = (): Dice => new Dice(Math.floor(host().random() * 2 ** 32))
