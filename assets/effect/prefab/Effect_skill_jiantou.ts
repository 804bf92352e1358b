import { debris, effect, swell } from '#/assets/kit/battle/effects'

/** Marks the unit through which a hero's skill fires. */
export default effect(() => [
  swell('effect/rays', { to: 0.9, time: 0.9 }),
  swell('effect/ring', { from: 1.8, to: 0.5, time: 0.5 }),
  swell('effect/ring', { from: 1.8, to: 0.5, at: 0.3, time: 0.5 }),
  debris('star', 6),
])
