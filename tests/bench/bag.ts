/*
 * Allows a bag with 25 times the entries at most twice the opening time.
 */
import type { Bench } from './parts/Bench'

export default {
  name: 'bag.open',
  place: 'node',
  limit: 2,
  ours: 'a bag of 500 entries opens, until it is drawn',
  bare: 'a bag of 20',
  steps: 9,
  prepare: async () => (await import('./parts/fullBag')).fullBag(),
} satisfies Bench
