/*
 * Layers rays, a shock, smoke, burst frames and stars, with the burst at 1.7 against 1.3 in
 * `Effect_hit_big`.
 */
import { debris, effect, frames, smokeCloud, swell } from '#/assets/kit/battle/effects'

export default effect(
  () => [
    swell('effect/rays', { y: 34, to: 1.1, time: 0.5 }),
    swell('effect/shock', { to: 1.7, time: 0.45 }),
    ...smokeCloud('effect/smoke', 1.1),
    frames('boom', 4, { y: 38, scale: 1.7, time: 0.36 }),
    debris('star', 8, { startSize: [32, 8] }),
  ],
  { upright: true },
)
