/*
 * Budgets the first opening at 30 frames, half a second; it happens once, so sides can't take
 * turns.
 */
import { type Bench, FRAME_MS } from './parts/Bench'

export default {
  name: 'panel.first',
  place: 'browser',
  budget: 30 * FRAME_MS,
  ours: 'a framed panel that opens for the first time, until it is drawn with its pictures',
  bare: 'its second opening',
  compare: async () => (await import('./parts/framedPanel')).firstOpening(),
} satisfies Bench
