/** Loads every feature's `feature.ts`, which registers its services and descriptions. */
import.meta.glob(['../*/feature.ts', '../features/*/feature.ts'], { eager: true })
