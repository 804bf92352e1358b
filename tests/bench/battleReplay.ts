import type { Bench } from './parts/Bench'

export default {
  name: 'battle.replay',
  place: 'browser',
  limit: 2,
  ours: 'a battle of 25 stacks against 25, at speed 3',
  bare: 'the full island, panning (home.pan)',
  prepare: async () => (await import('./parts/largestBattle')).largestBattle(),
} satisfies Bench
