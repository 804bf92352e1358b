import type { AllianceBasic } from '#/protocol/alliance'
import { LEADER_RANK } from '@/data/alliance/AllianceCommon'
import { did } from '../core/deeds'
import type { GameServer } from '../core/GameServer'
import type { Player } from '../core/Player'
import { sharedSlice } from '../core/Slices'
import { showCity } from '../world/cities/settling'
import { worldOf } from '../world/World'
import { Alliance, allianceOf, applicantsOf } from './Alliance'
import { pushInfo } from './info'
import { writeTo } from './letters'
import { partsOf } from './parts'

/** `type` of `PUSH_ALLIANCE_APPLY_CHANGE`. */
export const APPLICATION = { accepted: 0, ended: 1, made: 3 }

/** The alliances that exist so far. `allAlliances` also makes the ready-made ones. */
export const registerOf = sharedSlice(() => ({ byId: new Map<number, Alliance>(), lastId: 1000 }))

/** False once it is dissolved, which a timer has to ask. */
export const exists = ({ server, id }: Alliance): boolean => registerOf(server).byId.has(id)

export function found(server: GameServer, leader: Player, basic: Partial<AllianceBasic>): Alliance {
  const register = registerOf(server)
  const alliance = new Alliance(server, ++register.lastId)
  register.byId.set(alliance.id, alliance)
  Object.assign(alliance.basic, basic)
  join(alliance, leader, LEADER_RANK)
  return alliance
}

/** Makes a player without an alliance a member. The caller has checked the conditions, and tells him. */
export function join(alliance: Alliance, player: Player, rank = 1): void {
  endApplications(player, alliance)
  alliance.members.set(player, rank)
  allianceOf(player).alliance = alliance
  for (const part of partsOf(alliance)) part.joined?.(alliance, player)
  showCity(worldOf(alliance.server), player)
  pushInfo(alliance, player)
  did(player, 'joinAlliance')
}

/** Takes out a member other than the leader. The caller tells him. */
export function leave(alliance: Alliance, player: Player): void {
  release(alliance, player)
  pushInfo(alliance)
}

/** Tells every member but the one whose request this is. Nobody asks for the end of an alliance without a star. */
export function dissolve(alliance: Alliance, requester?: Player): void {
  for (const part of partsOf(alliance)) part.dissolved?.(alliance)
  const { leader, players } = alliance
  // The leader goes last, so that `alliance.leader` holds while the others leave.
  for (const player of [...players.filter(one => one !== leader), leader]) release(alliance, player)
  registerOf(alliance.server).byId.delete(alliance.id)
  for (const player of players) {
    if (player === requester) continue
    player.push('PUSH_ALLIANCE_KICKED', {})
    writeTo(player, alliance, requester ? 'alliance_letter_dissolved' : 'alliance_letter_no_star')
  }
}

export function endApplication(alliance: Alliance, player: Player, type: number): void {
  if (applicantsOf(alliance).delete(player)) alliance.push('PUSH_ALLIANCE_APPLY_CHANGE', { type })
}

export function endApplications(player: Player, joined?: Alliance): void {
  for (const alliance of registerOf(player.server).byId.values())
    endApplication(alliance, player, alliance === joined ? APPLICATION.accepted : APPLICATION.ended)
}

function release(alliance: Alliance, player: Player) {
  alliance.members.delete(player)
  allianceOf(player).alliance = null
  for (const part of partsOf(alliance)) part.left?.(alliance, player)
  showCity(worldOf(alliance.server), player)
}
