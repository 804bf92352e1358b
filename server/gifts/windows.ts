// When the packs that come and go are on sale.
import { HOUR } from '@/core/const/time'
import { type Player, slice } from '../core/Player'
import { midnightOf, seconds, today } from '../core/time'
import { timesPaid } from '../offers/ledger'
import type { OfferKind } from '../offers/parts'
import { tellOffers } from '../offers/sales'

/** The time-limited pack comes at every fifth level from the tenth on. */
const LIMITED = { fromLevel: 10, everyLevels: 5, lasts: 2 * HOUR }

/** Sells each offer once in a round of so many days. Rounds change at midnight. */
export const onceIn = (days: number): OfferKind => ({
  onSale(player, { id }) {
    const first = today() - (today() % days)
    const [start, end] = [midnightOf(first), midnightOf(first + days)]
    return timesPaid(player, id, start) === 0 && { start, end }
  },
})

const limitedOf = slice(({ kind }) => ({ start: kind === 'rich' ? seconds() : 0 }))

export const timeLimited: OfferKind = {
  onSale(player, { id }) {
    const { start } = limitedOf(player)
    return start > 0 && timesPaid(player, id, start) === 0 && { start, end: start + LIMITED.lasts }
  },
}

export function offerAtLevel(player: Player, level: number): void {
  if (level < LIMITED.fromLevel || level % LIMITED.everyLevels !== 0) return
  limitedOf(player).start = seconds()
  tellOffers(player)
  player.push('LIMIT_GIFT_POP', {})
}
