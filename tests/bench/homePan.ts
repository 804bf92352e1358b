/*
 * Budgets frames of the panned island, and compares them with a second renderer that draws the
 * same pictures.
 */
import { type Bench, SCENE_BUDGET } from './parts/Bench'

export default {
  name: 'home.pan',
  place: 'browser',
  budget: SCENE_BUDGET,
  ours: '5 frames of the full island, panning',
  bare: 'its pictures as plain sprites, shown and hidden by the same blocks',
  prepare: async () => (await import('./parts/fullIsland')).panning(),
} satisfies Bench
