import { effect, smokeCloud, swell } from '#/assets/kit/battle/effects'

/** A shot that burst beside a plane. */
export default effect(
  () => [swell('effect/ring', { y: 30, to: 0.7, time: 0.3 }), ...smokeCloud('effect/smoke_dark', 0.7, 0)],
  { upright: true },
)
