// What paid supplies bring beyond their reward rows: coins by the player's level, and a unit by his research.
import army from '#/content/tables/army/army'
import building from '#/content/tables/island/building'
import science from '#/content/tables/science/science'
import type { Reward } from '#/protocol'
import { SETTING } from '@/core/const/settings'
import {
  FIRST_PACK_UNITS,
  GIFT_UNITS,
  giftUnitId,
  LAND_RESEARCH,
  LUXURY,
  modelHouseOf,
  promisedCoins,
} from '@/core/tools/rules/gifts'
import type { Player } from '../core/Player'
import { setting } from '../core/settings'
import type { OfferKind } from '../offers/parts'
import { ONCE } from '../offers/sales'
import { progressOf } from '../player/progress'
import { give } from '../player/rewards'
import { sciencesOf } from '../science/sciences'

/**
 * Works out the coins from the level at the moment of the call, so a pack delivered after a
 * level-up pays by the new level.
 */
export function coinsFor(player: Player): Reward {
  const { level } = progressOf(player)
  const seconds = setting(SETTING.promisedIncomeSeconds)
  return { resource: { coin: promisedCoins(level, building.find(modelHouseOf(level)), seconds) } }
}

function unitFor(player: Player, rule: typeof GIFT_UNITS.advance): Reward {
  // Without an entry for LAND_RESEARCH the lookup uses id 0. If the table has no such row, level
  // is undefined, and giftUnitId() has to cope with that.
  const level = science.find(sciencesOf(player).get(LAND_RESEARCH) ?? 0)?.level
  return { armys: [{ itemId: giftUnitId(rule, level, id => army.find(id)), itemCount: 1 }] }
}

/** What the first two packs bring beyond their reward rows. */
export function firstPackSupplies(player: Player, offerId: number): Reward {
  const rule = FIRST_PACK_UNITS[offerId]
  // The spread merges only top-level keys. It works because coins lie under resource and the unit
  // under armys; a second reward with the same key would replace the first.
  return rule ? { ...coinsFor(player), ...unitFor(player, rule) } : {}
}

export const advanceGift: OfferKind = {
  ...ONCE,
  deliver: player => give(player, { ...coinsFor(player), ...unitFor(player, GIFT_UNITS.advance) }),
}

/**
 * Only the offer LUXURY.withUnit brings a unit. Other offers of this kind deliver an empty reward
 * here.
 */
export const luxuryGift: OfferKind = {
  ...ONCE,
  deliver: (player, { id }) =>
    id === LUXURY.withUnit ? give(player, unitFor(player, GIFT_UNITS.luxury)) : {},
}
