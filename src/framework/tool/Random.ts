import { host } from '@/engine'

/** From `min` up to, but not including, `max`. */
export const getFloat = (min: number, max: number) => min + host().random() * (max - min)

/** From `min` to `max`, where the two ends come up half as often as what lies between. */
export const getInt = (min: number, max: number) => Math.round(getFloat(min, max))

/** One of the list; its first and last element are half as likely as the others. */
export function getArray<T>(list?: readonly T[] | null): T | undefined {
  return list?.[getInt(0, list.length - 1)]
}

/** One of the list, as likely as its weight makes it. */
export function getArrayByProbability<T>(
  list?: readonly T[] | null,
  weights?: readonly number[] | null,
): T | undefined {
  if (!list?.length || list.length !== weights?.length) return undefined
  const drawn = getInt(
    0,
    weights.reduce((sum, weight) => sum + weight, 0),
  )
  let reached = 0
  return list.find((_, i) => drawn <= (reached += weights[i]!))
}

/** A shuffled copy. */
export function toArray<T>(list: readonly T[]): T[] {
  const copy = [...list]
  for (let last = copy.length - 1; last > 0; last--) {
    const i = Math.floor(host().random() * (last + 1))
    ;[copy[i], copy[last]] = [copy[last]!, copy[i]!]
  }
  return copy
}
