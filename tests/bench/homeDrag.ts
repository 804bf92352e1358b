import type { Bench } from './parts/Bench'

export default {
  name: 'home.drag',
  place: 'browser',
  limit: 1.3,
  ours: 'an item is dragged over others',
  bare: 'the full island, panning',
  prepare: async () => (await import('./parts/dragging')).dragging(),
} satisfies Bench
