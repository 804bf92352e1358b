/*
 * Declares the bench of quads sent anew; `prepare` imports the measuring code on demand.
 */
import type { Bench } from './parts/Bench'

export default {
  name: 'engine.vertices',
  place: 'browser',
  limit: 1.25,
  ours: '5 frames of 10,922 quads of a component, all sent anew',
  bare: "the renderer's mesh",
  prepare: async () => (await import('./parts/manyQuads')).manyQuads(),
} satisfies Bench
