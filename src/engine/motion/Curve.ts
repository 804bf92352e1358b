import type { Easing } from './actions/easings'

/**
 * What a value is at which second, and how it gets there from the key before: steadily, or bent.
 *
 *     { 0: 0.5, 0.15: [1.1, backOut], 0.2: 1 }
 */
export type Keys = Readonly<Record<number, number | readonly [value: number, easing: Easing]>>

export class Curve {
  private readonly times: readonly number[]
  private readonly values: readonly number[]
  private readonly easings: readonly (Easing | undefined)[]

  constructor(keys: Keys) {
    this.times = Object.keys(keys)
      .map(Number)
      .sort((a, b) => a - b)
    const written = this.times.map(time => keys[time]!)
    this.values = written.map(key => (typeof key === 'number' ? key : key[0]))
    this.easings = written.map(key => (typeof key === 'number' ? undefined : key[1]))
  }

  /** The time of the last key. */
  get end(): number {
    return this.times.at(-1) ?? 0
  }

  /** Before the first key and after the last the value rests. */
  at(time: number): number {
    const { times, values } = this
    let next = 0
    while (next < times.length && times[next]! <= time) next++
    if (next === 0) return values[0]!
    const last = values[next - 1]!
    if (next === times.length) return last
    const progress = (time - times[next - 1]!) / (times[next]! - times[next - 1]!)
    const easing = this.easings[next]
    return last + (values[next]! - last) * (easing ? easing(progress) : progress)
  }
}
