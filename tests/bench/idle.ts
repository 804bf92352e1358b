import type { Bench } from './parts/Bench'

export default {
  name: 'engine.idle',
  place: 'browser',
  limit: 1.1,
  ours: '5,000 sprite nodes, none moving',
  bare: 'the renderer alone',
  prepare: async () => (await import('./parts/manySprites')).manySprites(0),
} satisfies Bench
