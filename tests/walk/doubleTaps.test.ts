/*
 * Walks the game once for each of two players, with Hasty's double tap handed to the walker as its
 * way of tapping, and passes only if Hasty has noted no fault.
 */
import { expect, test } from 'vitest'
import { play } from '#/tests/play'
import { Hasty } from './Hasty'
import { Walker } from './Walker'
import { visitAll } from './walkTest'

test.each(['rich', 'finished'] as const)(
  'a second tap on the same spot does nothing that the first one hasn’t done, for the %s player',
  { timeout: 600_000 },
  async player => {
    const game = await play({ player, system: 'android' })
    const hasty: Hasty = new Hasty(game, () => walker.trail)
    const walker = new Walker(game, () => {}, hasty.tap)
    await visitAll(game, walker)
    expect([...hasty.faults.values()].join('\n')).toBe('')
  },
)
