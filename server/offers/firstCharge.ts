import { ITEM } from '#/content/tables/goods/ids'
import type { Reward } from '#/protocol'
import { DAY } from '@/core/const/time'
import { type Player, slice } from '../core/Player'
import { Refusal } from '../core/refusals'
import { nightsOf } from '../player/progress'
import { give } from '../player/rewards'
import { isGiftFirst } from './giftFirst'
import { ledgerOf, timesPaid } from './ledger'
import type { OfferKind } from './parts'

const [FIRST_PACK, SECOND_PACK] = [13003, 13004]
/** An offer comes on sale when the one named here has been bought. */
const AFTER: Record<number, number> = {
  [SECOND_PACK]: FIRST_PACK,
  13001: 3001,
  13002: 13001,
  190114101: 3001,
}
/** The first pack is sold on so many days, from the player's first one on. */
const FIRST_DAYS = 3
/** This follow-up is sold for three days only. */
const TIMED = { id: 190114101, lasts: 3 * DAY }
const BONUS: Reward = { items: [{ itemId: ITEM.treasureBox, itemCount: 2 }] }

/** `takenOn` is the player's day on which he has taken it, counted from 0. */
const bonusOf = slice((): { takenOn?: number } => ({}))

export const firstPacks: OfferKind = {
  onSale(player, { id }) {
    if (timesPaid(player, id) > 0) return false
    if (id === FIRST_PACK) {
      const nights = nightsOf(player)
      // Its popup also hands out the bonus, which somebody may have earned later or not claimed yet. Who has seen the pack
      // there can buy it for the rest of that day.
      const isForBonus = isBonusWaiting(player) || bonusOf(player).takenOn === nights
      return !isGiftFirst(player) && (nights < FIRST_DAYS || isForBonus)
    }
    if (!AFTER[id]) return true
    const start = ledgerOf(player).find(({ offerId }) => offerId === AFTER[id])?.time
    if (start === undefined) return false
    return id === TIMED.id ? { start, end: start + TIMED.lasts } : true
  },
  // The popup that hands out the bonus goes away with the second pack.
  deliver: (player, { id }) => (id === SECOND_PACK && isBonusWaiting(player) ? claimBonus(player) : {}),
}

const isBonusWaiting = (player: Player) =>
  ledgerOf(player).length > 0 && bonusOf(player).takenOn === undefined

export function tellBonus(player: Player): void {
  player.push('PUSH_FIRST_CHARGE_BENEFIT_CHANGE', { canClaim: isBonusWaiting(player) })
}

/** Once, after any purchase. */
export function claimBonus(player: Player): Reward {
  const bonus = bonusOf(player)
  if (ledgerOf(player).length === 0) throw new Refusal('first_bonus_locked')
  if (bonus.takenOn !== undefined) throw new Refusal('first_bonus_taken')
  bonus.takenOn = nightsOf(player)
  tellBonus(player)
  return give(player, BONUS)
}
