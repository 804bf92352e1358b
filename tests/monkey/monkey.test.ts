import { expect, test } from 'vitest'
import { playSeed } from './playSeed'

// A new player, two others, and a game of two that sees 30 panels. `npm run monkey` plays more.
test.each([401, 505, 606, 604])('the random player finds nothing with seed %i', async seed => {
  expect(await playSeed(seed)).toBeUndefined()
})
