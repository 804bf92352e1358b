/** Opens one panel with something to show. */
export type Samples = Record<string, () => void>

/** All samples, keyed by what they show. Each file has the panels of one folder. */
export const samples: Samples = Object.assign(
  {},
  ...Object.values(import.meta.glob<Samples>('./samples/*.{ts,tsx}', { eager: true, import: 'default' })),
)
