/*
 * Declares the bench that pans with many and few marches, importing its code in `prepare`.
 */
import type { Bench } from './parts/Bench'

export default {
  name: 'world.marches',
  place: 'browser',
  limit: 4,
  steps: 1,
  ours: 'panning over the world map with 400 marches',
  bare: 'with 100',
  prepare: async () => (await import('./parts/manyMarches')).manyMarches(),
} satisfies Bench
