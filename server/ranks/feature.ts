/*
 * Answers two ranking requests by sorting everyone anew on each call: players by their island's
 * power, alliances by powerOf. One ranking object gives both the caller's own place and the page
 * that params ask for, so the two agree within a reply.
 */
import { allianceOf } from '../alliance/Alliance'
import { nameOf, powerOf } from '../alliance/info'
import { allAlliances } from '../alliance/readyMade'
import type { Feature } from '../core/Feature'
import { rankBy } from '../core/pages'
import { islandOf } from '../home/islands'
import { rankedPlayer } from './rankedPlayer'

export default {
  answers: {
    POWER_RANK({ player, params, server }) {
      const ranking = rankBy(server.players.values(), one => islandOf(one).power)
      return { rank: ranking.placeOf(player), list: ranking.page(params, rankedPlayer) }
    },
    // The caller's place is sent one higher than placeOf gives it, whereas POWER_RANK sends it
    // unchanged.
    ALLIANCE_POWER_RANK({ player, params, server }) {
      const ranking = rankBy(allAlliances(server), powerOf)
      return {
        my: ranking.placeOf(allianceOf(player).alliance) + 1,
        ranks: ranking.page(params, ({ id, basic, leader }, score) => ({
          aid: id,
          name: basic.name,
          leader_name: nameOf(leader),
          icon: basic.symbolTotem,
          score,
        })),
      }
    },
  },
} satisfies Feature
