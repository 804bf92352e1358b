/*
 * Budgets frames of an island at rest, with panning the same island as the yardstick.
 */
import { type Bench, SCENE_BUDGET } from './parts/Bench'

export default {
  name: 'home.idle',
  place: 'browser',
  budget: SCENE_BUDGET,
  ours: '5 frames of the full island, nothing happens',
  bare: 'panning',
  prepare: async () => (await import('./parts/fullIsland')).resting(),
} satisfies Bench
