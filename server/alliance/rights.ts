import league_rank from '#/content/tables/alliance/league_rank'
import { type AllianceAuthorityType, rankHolds } from '@/data/alliance/AllianceCommon'
import type { Player } from '../core/Player'
import { Refusal } from '../core/refusals'
import { type Alliance, allianceOf } from './Alliance'

export const NO_RIGHT = '100377'

/** The player's alliance. Refuses a player who has none. */
export function ownAlliance(player: Player): Alliance {
  const { alliance } = allianceOf(player)
  if (!alliance) throw new Refusal('alliance_none')
  return alliance
}

export function hasRight(player: Player, right: AllianceAuthorityType): boolean {
  return rankHolds(league_rank.find(right), allianceOf(player).alliance?.rankOf(player))
}

/** The player's alliance. Refuses a player who has none, or whose rank lacks the right. */
export function allianceWithRight(player: Player, right: AllianceAuthorityType): Alliance {
  const alliance = ownAlliance(player)
  if (!hasRight(player, right)) throw new Refusal(NO_RIGHT)
  return alliance
}

/** The same for what has no row in `league_rank`: `allianceWithRank(player, OFFICER_RANK)`. */
export function allianceWithRank(player: Player, lowest: number): Alliance {
  const alliance = ownAlliance(player)
  if (alliance.rankOf(player) < lowest) throw new Refusal(NO_RIGHT)
  return alliance
}

/** Refuses an id that is no member's. */
export function memberOf(alliance: Alliance, uid: number): Player {
  const member = alliance.players.find(player => player.uid === uid)
  if (!member) throw new Refusal('alliance_no_member')
  return member
}

/** Refuses a request that names another alliance than the player's. */
export function mustBeOwn(alliance: Alliance, allianceId: number): void {
  if (alliance.id !== allianceId) throw new Refusal(NO_RIGHT)
}
