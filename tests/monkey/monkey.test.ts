import { expect, test } from 'vitest'
import { playSeed } from './playSeed'

// One seed for each ready-made player; `npm run monkey` plays more.
test.each([1, 2, 3])('the random player finds nothing with seed %i', async seed => {
  expect(await playSeed(seed)).toBeUndefined()
})
