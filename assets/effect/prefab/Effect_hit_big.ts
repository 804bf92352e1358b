/*
 * Layers a shock, smoke, a glow, burst frames and twinkles; `smokeCloud` gives several layers, so
 * it is spread.
 */
import { debris, effect, frames, smokeCloud, swell } from '#/assets/kit/battle/effects'

export default effect(
  () => [
    swell('effect/shock', { to: 1.1, time: 0.35 }),
    ...smokeCloud('effect/smoke', 0.9),
    swell('effect/glow', { y: 30, from: 0.8, to: 1.5, time: 0.25 }),
    frames('boom', 4, { y: 34, scale: 1.3 }),
    debris('twinkle', 7),
  ],
  { upright: true },
)
