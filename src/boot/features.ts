/** Loads the `feature.ts` of every feature: what they provide and describe is there from then on. */
import.meta.glob(['../*/feature.ts', '../features/*/feature.ts'], { eager: true })
