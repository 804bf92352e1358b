import { type Player, slice } from '../core/Player'

interface Purchase {
  offerId: number
  /** When it was ordered. A payment may arrive much later. */
  ordered: number
  /** When it was delivered. */
  time: number
}

/** Every purchase of a player, in the order of their deliveries. Times are server seconds. */
export const ledgerOf = slice(() => [] as Purchase[])

/** How often the player has bought the offer with orders from the second `since` on. */
export const timesPaid = (player: Player, offerId: number, since = 0): number =>
  ledgerOf(player).filter(one => one.offerId === offerId && one.ordered >= since).length

/** Whether the player had got the offer before that second. */
export const hadBefore = (player: Player, offerId: number, second: number): boolean =>
  ledgerOf(player).some(one => one.offerId === offerId && one.time < second)
