/*
 * Layers a drifting puff of smoke, a burst at 0.8 and twinkles, without a shock.
 */
import { debris, effect, frames, swell } from '#/assets/kit/battle/effects'

export default effect(
  () => [
    swell('effect/smoke', { y: 30, to: 0.6, at: 0.1, time: 0.55, by: [8, 44] }),
    frames('boom', 4, { y: 30, scale: 0.8, time: 0.24 }),
    debris('twinkle', 5),
  ],
  { upright: true },
)
