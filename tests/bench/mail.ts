/*
 * Lets a frame over 20 times the mails cost at most a fifth more.
 */
import type { Bench } from './parts/Bench'

export default {
  name: 'mail.list',
  place: 'node',
  limit: 1.2,
  ours: 'a frame of scrolling through 1,000 mails',
  bare: 'through 50',
  prepare: async () => (await import('./parts/fullMailbox')).fullMailbox(),
} satisfies Bench
