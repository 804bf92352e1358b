import type { Id } from '#/protocol/core'
import { eachEntry } from './eachEntry'

/** A record for each good entry of a server's list, in its order. */
export function recordsOf<Entry, T>(
  list: Iterable<Entry> | null | undefined,
  place: string,
  make: (entry: Entry) => T,
): T[] {
  const records: T[] = []
  eachEntry(list, place, entry => records.push(make(entry)))
  return records
}

/** Compares ids as text, since the server sends some as numbers or as strings. */
export const sameId = (a: unknown, b: unknown) => String(a) === String(b)

/** The known records that a full list of the server no longer names. */
export function unlisted<R extends { Id: Id }>(known: readonly R[], list: readonly { id: Id }[]): R[] {
  if (known.length === 0) return []
  const listed = new Set(list.map(entry => String(entry?.id)))
  return known.filter(record => !listed.has(String(record.Id)))
}
