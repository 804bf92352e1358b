import { effect, swell } from '#/assets/kit/battle/effects'

/** Points out a unit. */
export default effect(() => [swell('effect/target', { from: 1.5, to: 1, time: 0.8 })])
