/*
 * Declares the bench of sprite nodes; its code is imported only when `prepare` runs.
 */
import type { Bench } from './parts/Bench'

export default {
  name: 'engine.sprites',
  place: 'browser',
  limit: 1.25,
  ours: '5 frames of 5,000 sprite nodes, 500 moving',
  bare: 'the renderer alone',
  prepare: async () => (await import('./parts/manySprites')).manySprites(500),
} satisfies Bench
