import type { Bench } from './parts/Bench'

export default {
  name: 'home.pan',
  place: 'browser',
  limit: 2,
  ours: 'the full island, panning',
  bare: 'its pictures as plain sprites, each shown while in view',
  prepare: async () => (await import('./parts/fullIsland')).panning(),
} satisfies Bench
