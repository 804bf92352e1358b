import { type Player, slice } from '../core/Player'

/** Every purchase of a player, oldest first. Times are server seconds. */
export const ledgerOf = slice(() => [] as { offerId: number; time: number }[])

/** How often the player has bought the offer, from the second `since` on. */
export const timesPaid = (player: Player, offerId: number, since = 0): number =>
  ledgerOf(player).filter(one => one.offerId === offerId && one.time >= since).length
