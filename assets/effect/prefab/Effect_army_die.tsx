import { Picture } from '#/assets/kit'
import { debris, effect, frames, smokeCloud, swell } from '#/assets/kit/battle/effects'
import { powerOut, quadIn } from '@/engine'

/** A toy bursts, and its wind-up key flies off. */
export default effect(() => [
  swell('effect/shock', { to: 1.5, time: 0.45 }),
  ...smokeCloud('effect/smoke_dark', 1.25, 0.12),
  frames('boom', 4, { y: 30, scale: 1.5, time: 0.34 }),
  debris('star', 6),
  {
    node: <Picture of="kit/wait_key" size={50} />,
    track: {
      x: { 0: 0, 0.9: 70 },
      y: { 0: 30, 0.4: [190, powerOut(2)], 0.9: [0, quadIn] },
      angle: { 0: 0, 0.9: -760 },
      opacity: { 0.75: 255, 0.9: 0 },
    },
  },
])
