import { effect, swell } from '#/assets/kit/battle/effects'

/** Rings round the portrait of the hero whose skill fires. */
export default effect(() => [swell('effect/ring', { from: 0.3, to: 0.75, time: 0.6 })], { stays: 'loop' })
