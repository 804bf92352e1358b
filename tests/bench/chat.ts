/*
 * Lets a frame over 100 times the chat lines cost at most a fifth more.
 */
import type { Bench } from './parts/Bench'

export default {
  name: 'chat.list',
  place: 'node',
  limit: 1.2,
  ours: 'a frame of scrolling through 5,000 chat lines',
  bare: 'through 50',
  prepare: async () => (await import('./parts/longChat')).longChat(),
} satisfies Bench
