/*
 * Lets one player return three times in the same game and checks that the chat strip and the
 * ranking read differently at each return.
 */
import { expect, test } from 'vitest'
import { play } from '#/tests/play'
import { enterWorld } from '../world/travelling'

test('who comes back after a day, after a month and later finds other talk and a ranking that has moved on', async () => {
  const game = await play()
  const seen: string[][] = []
  for (const days of [2, 1, 30]) {
    await game.comeBackAfter(days)
    await enterWorld(game)
    const talk = game.text('chatStrip')
    await game.press('btnPowerRank')
    seen.push([talk, game.text('ranking/scroll')])
    await game.press('PowerRankPanel/close')
  }
  // Column 0 holds the talk and column 1 the ranking. A set of three means that no two returns
  // showed the same text; a single repeat would leave two.
  for (const column of [0, 1]) expect(new Set(seen.map(one => one[column])).size).toBe(3)
})
