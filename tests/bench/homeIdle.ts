import type { Bench } from './parts/Bench'

export default {
  name: 'home.idle',
  place: 'browser',
  limit: 1,
  ours: 'the full island, nothing happens',
  bare: 'a tenth of a frame at 30 a second',
  prepare: async () => (await import('./parts/fullIsland')).resting(),
} satisfies Bench
