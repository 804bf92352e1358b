/*
 * Declares one test per call: the walker goes everywhere with Hasty's double tap, and the faults
 * noted must come to an empty text.
 */
import { expect, test } from 'vitest'
import type { PlayerKind } from '#/server/core/Player'
import { play } from '#/tests/play'
import { Walker } from '../Walker'
import { visitAll } from '../walkTest'
import { Hasty } from './Hasty'

/** Each player has a test file, as those who tap once. */
export const doubleTapsTest = (player: PlayerKind): void =>
  test(`a second tap on the same spot does nothing that the first one hasn’t done, for the ${player} player`, async () => {
    const game = await play({ player, system: 'android' })
    // The arrow reads walker only when a fault is noted, after the next line has set it.
    const hasty: Hasty = new Hasty(game, () => walker.trail)
    const walker = new Walker(game, () => {}, hasty.tap, false)
    await visitAll(game, walker)
    expect([...hasty.faults.values()].join('\n')).toBe('')
  })
