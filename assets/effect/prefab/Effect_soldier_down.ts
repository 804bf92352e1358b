import { debris, effect, swell } from '#/assets/kit/battle/effects'

/** One soldier of a stack falls. */
export default effect(() => [
  swell('effect/smoke_dark', { y: 20, to: 0.7, time: 0.6, by: [10, 60] }),
  debris('star', 3),
])
