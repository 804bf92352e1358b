import type { Bench } from './parts/Bench'

export default {
  name: 'engine.idle',
  place: 'browser',
  limit: 1.1,
  ours: '5 frames of 5,000 sprite nodes, none moving: the picture stays',
  bare: 'the renderer alone',
  prepare: async () => (await import('./parts/manySprites')).manySprites(0),
} satisfies Bench
