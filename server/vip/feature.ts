/*
 * Tells the client a player's VIP points, level and bought gifts at login and after each payment,
 * and derives lasting buffs and the gifts on sale from the level.
 */
import vip, { vipOffer } from '#/content/tables/shop/vip'
import type { LoginReply } from '#/protocol'
import { GiftType } from '@/core/const/offers'
import type { Feature } from '../core/Feature'
import type { Player } from '../core/Player'
import { tellChanges } from '../home/changes'
import { vipLevelOf, vipOf } from './standing'

/** VIP points for 1 CNY: as many as the gold that it buys. */
const POINTS_PER_CNY = 10

const recordOf = (player: Player): Pick<LoginReply, 'vipExp' | 'vipLevel' | 'alreadyBuys'> => ({
  vipExp: vipOf(player).points,
  vipLevel: vipLevelOf(player),
  alreadyBuys: vipOf(player).gifts,
})

export default {
  login: (player, reply) => Object.assign(reply, recordOf(player)),
  lastingBuffs(player) {
    // The effect column holds pairs such as 5|10,6|20, which become id 5 with val 10 and id 6 with
    // val 20. A level without a row gives no buffs.
    const effects = vip.find(vipLevelOf(player))?.effect.split(',') ?? []
    return effects.map(effect => effect.split('|').map(Number)).map(([id, val]) => ({ id: id!, val: val! }))
  },
  offers: {
    kinds: {
      [GiftType.VIP_GIFT]: {
        // Each gift can be bought once, and those of lower levels stay on sale until then.
        onSale: (player, { id }) => id <= vipOffer(vipLevelOf(player)) && !vipOf(player).gifts.includes(id),
        deliver: (player, { id }) => void vipOf(player).gifts.push(id),
      },
    },
    paid(player, offer) {
      // The points are added first, because the push below reads them and the level anew. A
      // product_id of 30 adds 300 points.
      vipOf(player).points += POINTS_PER_CNY * offer.product_id
      player.push('PUSH_VIP_CHANGE', recordOf(player))
      tellChanges(player)
    },
  },
} satisfies Feature
