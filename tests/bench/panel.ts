/*
 * Budgets a repeated opening at two frames; its sides are asynchronous, so it brings its own
 * comparison.
 */
import { type Bench, FRAME_MS } from './parts/Bench'

export default {
  name: 'panel.open',
  place: 'browser',
  budget: 2 * FRAME_MS,
  ours: 'a framed panel that opens again, until it is drawn',
  bare: 'the same nodes made, added and drawn',
  compare: async () => (await import('./parts/framedPanel')).openingAgain(),
} satisfies Bench
