/*
 * Runs `actionOn` through a table of cases in which title 1 acts as king and title 2 as
 * chancellor.
 */
import { expect, test } from 'vitest'
import { actionOn } from './appointing'

/**
 * Four distinct ids, so parties match only where a row repeats a name; 0 means nobody.
 */
const [OWN, KING, HOLDER, OTHER] = [1, 2, 3, 4]

test.each([
  // shown title, own title, holder, candidate
  [3, 1, HOLDER, 0, 'dismiss'],
  [3, 1, 0, 0, undefined],
  [2, 1, HOLDER, OTHER, 'appoint'],
  [2, 2, OWN, OTHER, undefined],
  [3, 2, HOLDER, HOLDER, 'dismiss'],
  [3, 2, 0, KING, undefined],
  [3, 2, HOLDER, OWN, undefined],
  [4, 3, HOLDER, OTHER, undefined],
])('title %i seen with title %i, held by %i, for %i: %s', (shown, myTitle, holder, candidate, action) => {
  expect(actionOn(shown, myTitle, { own: OWN, king: KING, holder, candidate })).toBe(action)
})
