/*
 * Starts three kinds of player, lets five seconds pass and fails if a console error then mentions
 * a request.
 */
import { expect, test, vi } from 'vitest'
import { play } from '#/tests/play'

test.each(['new', 'finished', 'rich'] as const)(
  'nothing that a %s player asks at the start stays open',
  async player => {
    const complaints = vi.spyOn(console, 'error')
    const game = await play({ player })
    await game.wait(5)
    expect(complaints.mock.calls.filter(([text]) => /request/.test(String(text)))).toEqual([])
  },
)
