/*
 * Puts the gift packs on sale by their kinds and adds what a paid pack brings beyond its reward
 * row. The rules for when a pack can be bought come from the windows module, the extra coins and
 * units from the supplies module.
 */
import { GiftType } from '@/core/const/offers'
import { allianceOf } from '../alliance/Alliance'
import { givePresent } from '../chat/presents'
import type { Feature } from '../core/Feature'
import { afterGift } from '../offers/giftFirst'
import { give } from '../player/rewards'
import { onlineAnswers, timeRewardOf } from './online'
import { advanceGift, coinsFor, firstPackSupplies, luxuryGift } from './supplies'
import { offerAtLevel, onceIn, timeLimited } from './windows'

/** Its view promises coins by the player's level. */
const SECOND_GIFT = 190114101

export default {
  login(player, reply) {
    // A copy, because GetTimeReward later changes the day's record in place.
    reply.timeReward = { ...timeRewardOf(player) }
  },
  levelReached: offerAtLevel,
  answers: onlineAnswers,
  offers: {
    // A hero's own pack and a hero's skin are sold once, like every kind that isn't named.
    kinds: {
      [GiftType.DAILY_BAG]: onceIn(1),
      [GiftType.HERO_FRAG_GIFT]: onceIn(2),
      [GiftType.PREFERENTIAL_GIFT]: afterGift(onceIn(3)),
      [GiftType.ACTIVITY_GIFT]: onceIn(3),
      [GiftType.LIMIT_GIFT]: timeLimited,
      [GiftType.SKINPATCH_GIFT]: { onSale: () => true },
      [GiftType.AdvanceGift]: advanceGift,
      [GiftType.LuxuryGift]: luxuryGift,
    },
    paid(player, { id, alliance_gift }) {
      const { alliance } = allianceOf(player)
      // Needs both an alliance and a positive alliance_gift; without either the buyer still gets
      // his own supplies below.
      if (alliance && alliance_gift > 0) givePresent(alliance, player, alliance_gift)
      return give(player, id === SECOND_GIFT ? coinsFor(player) : firstPackSupplies(player, id))
    },
  },
} satisfies Feature
