import { debris, effect, swell } from '#/assets/kit/battle/effects'

/** Marks each unit of a side that a hero strengthens. */
export default effect(() => [
  swell('effect/glow_green', { y: 20, to: 1.2, time: 0.9 }),
  swell('effect/shock', { to: 0.8, time: 0.8, by: [0, 70] }),
  debris('twinkle', 6, { gravityY: 0, speed: [130, 40] }),
])
