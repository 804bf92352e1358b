import { expect, test } from 'vitest'
import { playSeed } from './playSeed'

/** A busy machine takes a minute for what is done in a few seconds. */
const LONG = { timeout: 300_000 }

// A new player, two others, and a game of two that sees 30 panels. `npm run monkey` plays more.
test.each([401, 505, 606, 604])('the random player finds nothing with seed %i', LONG, async seed => {
  expect(await playSeed(seed)).toBeUndefined()
})
