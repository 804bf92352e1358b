import { type Bench, FRAME_MS } from './parts/Bench'

export default {
  name: 'home.pan',
  place: 'browser',
  budget: (5 * FRAME_MS) / 10,
  ours: '5 frames of the full island, panning',
  bare: 'its pictures as plain sprites, shown and hidden by the same blocks',
  prepare: async () => (await import('./parts/fullIsland')).panning(),
} satisfies Bench
