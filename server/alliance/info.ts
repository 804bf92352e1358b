import type { AllianceInfo } from '#/protocol/alliance'
import type { Player } from '../core/Player'
import { islandOf } from '../home/islands'
import { progressOf } from '../player/progress'
import { profileOf } from '../profile/feature'
import { type Alliance, applicantsOf, boardOf, MEMBER_MAX } from './Alliance'
import { partsOf } from './parts'

export const nameOf = (player: Player): string => profileOf(player).username || profileOf(player).nickname

/** A profile with the player's level, as the JSON text that lists and news carry. */
export const playerInfoOf = (player: Player): string =>
  JSON.stringify({ ...profileOf(player), level: progressOf(player).level })

export const powerOf = ({ players }: Alliance): number =>
  players.reduce((sum, player) => sum + islandOf(player).power, 0)

/** What everybody may know of an alliance. */
export function publicInfoOf(alliance: Alliance): AllianceInfo {
  const { id, leader, members, basic } = alliance
  return {
    aid: id,
    serverId: alliance.server.id,
    leaderUid: leader.uid,
    leaderName: nameOf(leader),
    power: powerOf(alliance),
    memberCount: members.size,
    memberMax: MEMBER_MAX,
    manifesto: boardOf(alliance).manifesto,
    basic: { ...basic },
  }
}

/** The public info, and for a member also his rank, the notice and what other features add. */
export function infoFor(alliance: Alliance, reader: Player): AllianceInfo {
  const info = publicInfoOf(alliance)
  const rank = alliance.rankOf(reader)
  if (rank === 0) return info
  const own = { rank, notice: boardOf(alliance).notice, applyCount: applicantsOf(alliance).size }
  return Object.assign(info, own, ...partsOf(alliance).map(part => part.info?.(alliance, reader)))
}

/** Sends the members their info anew, after any of it has changed. */
export function pushInfo(alliance: Alliance, except?: Player): void {
  for (const member of alliance.players) if (member !== except) tellInfo(alliance, member)
}

export function tellInfo(alliance: Alliance, member: Player): void {
  if (alliance.server.sessionOf(member))
    member.push('PUSH_ALLIANCE_INFO', { allianceInfo: infoFor(alliance, member) })
}
