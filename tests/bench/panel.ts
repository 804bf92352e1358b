import type { Bench } from './parts/Bench'

export default {
  name: 'panel.open',
  place: 'node',
  limit: 1.6,
  ours: 'a framed panel that opens again, until it is drawn',
  bare: 'the same nodes made and added',
  prepare: async () => (await import('./parts/framedPanel')).framedPanel(),
} satisfies Bench
