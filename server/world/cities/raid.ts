import type { Player } from '../../core/Player'
import { meansOf } from '../../player/means'

/** An attacker can take one coin in so many. */
const PLUNDER = 10

export const plunderable = (player: Player) => ({
  coin: Math.floor(meansOf(player).resources.coin / PLUNDER),
})
