import type { Id } from '#/protocol/core'
import { sameId } from '@/data/store'

/** The rows of an open list; undefined is the gap that somebody has left. */
export type Places<Person> = (Person | undefined)[]

interface Known {
  targetUid: Id
}

/**
 * Nobody changes his place while a list is open: the player answers one after another, and his next tap would meet
 * somebody else. Whoever has gone leaves a gap, and whoever is new stands at the end.
 */
export function keepPlaces<Person extends Known>(rows: Places<Person>, present: Person[]): Places<Person> {
  const kept = rows.map(row => present.find(({ targetUid }) => sameId(targetUid, row?.targetUid)))
  if (!kept.some(Boolean)) return present
  return [...kept, ...present.filter(person => !kept.includes(person))]
}

export const leaveGap = <Person extends Known>(rows: Places<Person>, { targetUid }: Known): Places<Person> =>
  rows.map(row => (sameId(row?.targetUid, targetUid) ? undefined : row))
