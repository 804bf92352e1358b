import { eachEntry } from './eachEntry'

/** A record for each good entry of a server's list, in its order. */
export function recordsOf<T>(
  list: Iterable<any> | null | undefined,
  place: string,
  make: (entry: Record<string, any>) => T,
): T[] {
  const records: T[] = []
  eachEntry(list, place, entry => records.push(make(entry)))
  return records
}

/** The server writes some ids now as numbers, now as texts. */
export const sameId = (a: unknown, b: unknown) => String(a) === String(b)
