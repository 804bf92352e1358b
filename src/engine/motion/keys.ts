import type { Easing } from './actions/easings'

/** What a value is at a time, in seconds, and how it got there from the key before: steadily, unless bent. */
export type Key = readonly [time: number, value: number, easing?: Easing]

/** Before the first key and after the last the value rests. */
export function valueAt(keys: readonly Key[], time: number): number {
  let last = keys[0]!
  for (const key of keys) {
    if (time < key[0]) {
      if (key === last) break
      const progress = (time - last[0]) / (key[0] - last[0])
      return last[1] + (key[1] - last[1]) * (key[2] ? key[2](progress) : progress)
    }
    last = key
  }
  return last[1]
}

export const endOf = (keys: readonly Key[]): number => keys.at(-1)![0]
