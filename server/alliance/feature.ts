import type { Feature } from '../core/Feature'
import { allianceOf } from './Alliance'
import { infoFor } from './info'
import { allAlliances, bringCrew, findAlliance, foundForRich } from './readyMade'

export default {
  furnish(player, server) {
    if (player.kind !== 'rich') return
    const own = allianceOf(player)
    foundForRich(server, player)
    own.joinedBefore = true
  },
  login(player) {
    const { alliance, joinedBefore } = allianceOf(player)
    if (alliance) bringCrew(alliance)
    return {
      allianceInfo: alliance ? infoFor(alliance, player) : undefined,
      isJoinedBefore: joinedBefore,
    }
  },
  world: { populate: ({ server }) => allAlliances(server) },
  answers: {
    ALLIANCE_GET_INFO({ player, params: { allianceId }, server }) {
      const alliance = allianceId ? findAlliance(server, allianceId) : allianceOf(player).alliance
      return alliance ? { allianceInfo: infoFor(alliance, player) } : {}
    },
    GetAllianceExchangesByTypeHandlerNew: () => ({ allianceExchanges: [] }),
  },
} satisfies Feature
