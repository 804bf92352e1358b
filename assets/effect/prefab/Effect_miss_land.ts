import { effect, smokeCloud, swell } from '#/assets/kit/battle/effects'

/** A shot that went into the ground. */
export default effect(
  () => [swell('effect/crater', { from: 0.6, to: 0.9, time: 2 }), ...smokeCloud('effect/dust', 1, 0)],
  { upright: true },
)
