/*
 * Declares a bench that takes the shared `SCENE_BUDGET` and imports its code when `compare` runs.
 */
import { type Bench, SCENE_BUDGET } from './parts/Bench'

export default {
  name: 'world.pan',
  place: 'browser',
  budget: SCENE_BUDGET,
  ours: '5 frames of a crowded world map with 100 marches, panning',
  bare: 'the full island, panning',
  compare: async () => (await import('./parts/crowdedWorld')).panningWorld(),
} satisfies Bench
