/*
 * Asks two clients for the same lazy service and expects two different instances, and none before
 * the first game's clock has moved.
 */
import { expect, test } from 'vitest'
import { play } from '#/tests/play'

test("a lazy service loads within a step of the fake clock, into each player's own client", async () => {
  const anna = await play()
  const ben = await anna.join({ account: 'ben' })
  const served: object[] = []
  for (const game of [anna, ben]) game.client.withService('freeGold', one => served.push(one))
  expect(served).toEqual([])
  await anna.wait(0.1)
  expect(new Set(served).size).toBe(2)
})
