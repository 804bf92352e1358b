import type { Bench } from './parts/Bench'

export default {
  name: 'battle.replay',
  place: 'browser',
  limit: 2,
  ours: 'a battle of 25 stacks against 25, at speed 3',
  bare: 'as long as the frames of home.pan took in the same page',
  prepare: async () => (await import('./parts/largestBattle')).largestBattle(),
} satisfies Bench
