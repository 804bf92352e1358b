import { type Bench, FRAME_MS } from './parts/Bench'

export default {
  name: 'engine.idle',
  place: 'browser',
  // The best plain way draws nothing and takes no time, so the ratio only tells what skipping saves.
  budget: (5 * FRAME_MS) / 100,
  ours: '5 frames of 5,000 sprite nodes, none moving; it fails if one is drawn',
  bare: 'the renderer drawing them all the same',
  prepare: async () => (await import('./parts/manySprites')).manySprites(0),
} satisfies Bench
