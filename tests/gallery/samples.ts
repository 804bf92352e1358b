/** Opens one panel with something to show. */
export type Samples = Record<string, () => void>

/** By what they show; each file has the panels of one folder. */
export const samples: Samples = Object.assign(
  {},
  ...Object.values(import.meta.glob<Samples>('./samples/*.{ts,tsx}', { eager: true, import: 'default' })),
)
