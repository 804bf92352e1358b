/*
 * Plays a new player's game after either tutorial, with `Follower` doing the steps up to level 10,
 * and expects no errors.
 */
import { expect, test } from 'vitest'
import { play } from '#/tests/play'
import { Follower } from './Follower'

test.each(['story', 'classic'] as const)(
  'after the %s tutorial the bubble and the finger lead to level 10',
  async tutorial => {
    const game = await play({ player: 'new', tutorial })
    const follower = new Follower(game)
    await follower.followUntil()
    await follower.reachLevel(10)
    expect(game.errors).toEqual([])
  },
)
