import type { Bench } from './parts/Bench'

export default {
  name: 'world.pan',
  place: 'browser',
  limit: 2,
  ours: 'a crowded world map with 100 marches, panning',
  bare: 'the full island, panning',
  compare: async () => (await import('./parts/crowdedWorld')).panningWorld(),
} satisfies Bench
