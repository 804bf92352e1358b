/*
 * Lets a table with 200 times the rows cost at most a fifth more.
 */
import type { Bench } from './parts/Bench'

export default {
  name: 'list.scroll',
  place: 'browser',
  limit: 1.2,
  ours: 'flinging through a table of 10,000 rows',
  bare: 'through one of 50 rows',
  prepare: async () => (await import('./parts/flungLists')).flungLists(),
} satisfies Bench
