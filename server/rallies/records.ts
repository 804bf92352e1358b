/*
 * Turns live rallies and marches into the plain records that the protocol carries. A rally's
 * record is built from its leader, its victim if it has one, and the leader's march, and it
 * contains one entry for each march that takes part. Nothing here changes a rally, so a record
 * shows only the moment at which it was made.
 */
import army from '#/content/tables/army/army'
import type { RallyArmy, RallyMember, Rally as RallyRecord } from '#/protocol/rallies'
import { GameDefine } from '@/core/const'
import { nameOf } from '../alliance/info'
import { type Force, unitsIn } from '../battle/forces'
import type { Player } from '../core/Player'
import { profileOf } from '../profile/feature'
import { badgeOf, cityOf } from '../world/cities/City'
import type { March } from '../world/marches/March'
import type { Rally } from './Rally'

const { MarchState } = GameDefine

/**
 * An empty avatarurl falls back to headimgurl.
 */
export const avatarOf = (player: Player): string =>
  profileOf(player).avatarurl || profileOf(player).headimgurl

/** One entry for each kind of unit. */
export function armyListOf(force: Force): RallyArmy[] {
  const units = unitsIn(force)
  // Kinds keep the order of their first unit. Units of the kinds 7, 9 and 7 give two entries, with
  // num 2 and then 1.
  return [...new Set(units.map(({ armyId }) => armyId))].map(armyId => {
    const ids = units.filter(unit => unit.armyId === armyId).map(({ id }) => id)
    return { armyId, ids, num: ids.length }
  })
}

export function describeRally(rally: Rally): RallyRecord {
  // The leader's march supplies the positions, the item id and, once the gathering is over, the
  // time of arrival.
  const { lead, leader, victim, target, isGathering, waitTime, startTime, createTime } = rally
  // A boss has no victim, so `other` is undefined and the target's fields below become 0 or empty
  // strings.
  const [own, other] = [badgeOf(leader), victim && badgeOf(victim)]
  return {
    teamId: rally.id,
    marchId: lead.id,
    leaderUid: String(leader.uid),
    leaderAid: own.aid,
    leaderName: nameOf(leader),
    leaderPlayerInfo: own.playerInfo,
    leaderPos: lead.from,
    targetPos: lead.to,
    targetUid: victim ? String(victim.uid) : '',
    targetAid: other?.aid ?? 0,
    targetName: victim ? nameOf(victim) : '',
    targetPlayerInfo: other?.playerInfo ?? '',
    targetskinId: victim ? cityOf(victim).skinId : 0,
    pointType: target.type,
    itemId: lead.terms.itemId,
    marchState: isGathering ? MarchState.INIT : MarchState.MARCHING,
    waitTime,
    startTime,
    arriveTime: isGathering ? 0 : lead.record.marchArrive,
    createTime,
    rallySize: rally.size,
    rallyCapacity: rally.capacity,
    members: rally.marches.map(march => describeMember(march, march !== lead && march.isMoving)),
  }
}

/**
 * Times are given only while a member travels to the leader. They are 0 for the leader's own march
 * and for troops that have arrived. Power adds up the table value of each unit, so two units of
 * power 50 count 100.
 */
function describeMember({ id, owner, force, record }: March, isOnHisWay: boolean): RallyMember {
  return {
    uid: String(owner.uid),
    name: nameOf(owner),
    playerInfo: badgeOf(owner).playerInfo,
    power: unitsIn(force).reduce((sum, { armyId }) => sum + army.row(armyId).power, 0),
    marchId: id,
    startTime: isOnHisWay ? record.marchStartTime : 0,
    arriveTime: isOnHisWay ? record.marchArrive : 0,
    armyList: armyListOf(force),
  }
}
