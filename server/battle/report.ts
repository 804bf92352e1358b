/*
 * Turns a Line, with whatever life its fighters have left, into the ReportSide of a battle report.
 * describeSide first describes each fighter as a unit with a fate for every soldier, then derives
 * the totals by counting those fates, so the two agree. The fates rest on standing(), so the
 * report of a battle has to be made after playOut has drained the life.
 */
import type { ReportPlayer, ReportSide, ReportUnit } from '#/protocol/battle'
import { GameDefine } from '@/core/const'
import { NBattleFate, PIGLET } from '@/core/const/battle'
import { hasBuilding } from '../home/things'
import { progressOf } from '../player/progress'
import { profileOf } from '../profile/feature'
import { armyBuffs } from './bonuses'
import type { Force } from './forces'
import type { Line, Soldiers } from './lineUp'
import { standing } from './rule'

const { Live, Dead, Wounded } = NBattleFate

/** A side as it stands now: after a battle, or untouched for a scout. */
export function describeSide({ forces, fighters, slots }: Line): ReportSide {
  const units = fighters.map(describeUnit)
  const count = (fate: NBattleFate, among = units) =>
    among.flatMap(({ uuids }) => uuids).filter(({ isDead }) => isDead === fate).length
  const [survival, dead, wounded] = [count(Live), count(Dead), count(Wounded)]
  return {
    uid: forces.find(({ player }) => player)?.player?.uid ?? 0,
    attackPointNum: slots,
    units,
    players: forces.map(describePlayer),
    buffs: forces.flatMap(force => pigletOf(force, fighters)),
    allStandings: { total: survival + dead + wounded, dead, wounded, survival },
    unitGroup: units.map(unit => ({ standings: [{ armyId: unit.armyId, dead: count(Dead, [unit]) }] })),
  }
}

/** The strongest land unit of a player with the piglet's building fights in the shape of a golden piglet. */
function pigletOf(force: Force, fighters: Soldiers[]): NonNullable<ReportSide['buffs']> {
  if (!force.player || !hasBuilding(force.player, PIGLET.buildingGroup)) return []
  // The filter makes a new array, so sorting it leaves the line's own order alone. Of equally
  // strong stacks the earlier one wins, as the sort is stable.
  const [strongest] = fighters
    .filter(fighter => fighter.force === force && fighter.kind === GameDefine.ArmyType.Land)
    .sort((a, b) => b.power - a.power)
  return strongest ? [{ bufid: PIGLET.buff, data: [strongest.uuid] }] : []
}

function describeUnit(fighter: Soldiers): Required<ReportUnit> {
  const { force, stack, uuid, uuids, power, life } = fighter
  // A player's soldiers fall wounded, so they add nothing to the dead counts; only a force without
  // a player has dead.
  const fallen = force.player ? Wounded : Dead
  // Soldiers below the standing count live. With power 100 and life 250, standing is ceil(2.5) =
  // 3, so of five uuids the last two have fallen. maxPower counts all five, whatever life is left.
  return {
    uid: force.player?.uid ?? 0,
    armyId: stack.armyId,
    uuid,
    uuids: uuids.map((one, i) => ({ uuid: one, isDead: i < standing(fighter) ? Live : fallen })),
    maxPower: power * uuids.length,
    isDead: life > 0 ? Live : Dead,
  }
}

/** Copies, since a report is kept while the player changes. */
const describePlayer = ({ player, heroes }: Force): ReportPlayer =>
  player
    ? {
        uid: player.uid,
        playerInfo: { ...profileOf(player) },
        level: progressOf(player).level,
        heroList: structuredClone(heroes),
        effectBuffs: armyBuffs(player, heroes),
      }
    : { uid: 0, heroList: [], effectBuffs: [] }
