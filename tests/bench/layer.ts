/*
 * Allows the sprites one and a half times the cost of writing their vertices by hand.
 */
import type { Bench } from './parts/Bench'

export default {
  name: 'batch.layer',
  place: 'browser',
  limit: 1.5,
  ours: '10,000 simulated sprites, 500 moving',
  bare: 'the same vertices written by hand',
  prepare: async () => (await import('./parts/movingSprites')).movingSprites(),
} satisfies Bench
