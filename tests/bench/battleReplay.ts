/*
 * Holds frames of a large battle to a budget in milliseconds; the ratio to panning is only
 * watched.
 */
import { type Bench, SCENE_BUDGET } from './parts/Bench'

export default {
  name: 'battle.replay',
  place: 'browser',
  budget: SCENE_BUDGET,
  ours: '5 frames of a battle of 25 stacks against 25, at speed 3',
  bare: 'the full island, panning (home.pan)',
  prepare: async () => (await import('./parts/largestBattle')).largestBattle(),
} satisfies Bench
