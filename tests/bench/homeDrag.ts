/*
 * Holds frames with an item in the hand to the scene budget, and compares them with panning.
 */
import { type Bench, SCENE_BUDGET } from './parts/Bench'

export default {
  name: 'home.drag',
  place: 'browser',
  budget: SCENE_BUDGET,
  ours: '5 frames of the full island, an item is dragged over others',
  bare: 'the full island, panning',
  prepare: async () => (await import('./parts/dragging')).dragging(),
} satisfies Bench
