/*
 * Declares the bench of growth while roaming; `compare` imports its code when it runs.
 */
import type { Bench } from './parts/Bench'

export default {
  name: 'world.roam',
  place: 'browser',
  limit: 1.2,
  ours: 'nodes or megabytes, whichever grew more, after 200 screens',
  bare: 'the same after 10 screens',
  compare: async () => (await import('./parts/crowdedWorld')).roaming(),
} satisfies Bench
