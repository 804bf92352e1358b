/*
 * Answers the clients' requests about rallies: starting, joining, calling off, sending a member
 * home and listing. The handlers check the request and find the rally, while Rally holds the state
 * and applies its own rules. Requests that change a rally get an empty reply, since Rally pushes
 * its record to the clients concerned.
 */
import building from '#/content/tables/island/building'
import { BuildingGroup, firstOf } from '@/core/const/buildings'
import { SETTING } from '@/core/const/settings'
import { allianceOf } from '../alliance/Alliance'
import { muster } from '../battle/forces'
import type { Answers } from '../core/Feature'
import type { GameServer } from '../core/GameServer'
import type { Player } from '../core/Player'
import { must, Refusal } from '../core/refusals'
import { settingList } from '../core/settings'
import { islandOf } from '../home/islands'
import { areAllied } from '../world/cities/City'
import { worldOf } from '../world/World'
import { battlesOf } from './battles'
import { callNeighbours, keepAlliesActive } from './neighbours'
import { GONE, Rally, ralliesOf } from './Rally'
import { describeRally } from './records'

const RALLY_HALL = firstOf(BuildingGroup.RALLY_HALL)
const WAIT_TIMES = settingList(SETTING.rallyWaitSeconds)

const NO_HALL = 'assembly_buildinghelpinfo'
const NO_TARGET = 'march_no_target'
const NOT_LEADER = 'rally_not_leader'

function needsHall(player: Player) {
  const buildings = [...islandOf(player).buildings.values()]
  if (!buildings.some(({ buildingId }) => buildingId === RALLY_HALL))
    throw new Refusal(NO_HALL, building.row(RALLY_HALL).player_level)
}

function gathering(server: GameServer, teamId: number): Rally {
  // A rally goes by the id of its leader's march.
  const rally = [...ralliesOf(server)].find(({ id }) => id === teamId)
  // A rally stays in the set while it marches, so being found isn't enough.
  if (!rally?.isGathering) throw new Refusal(GONE)
  return rally
}

/**
 * Builds on gathering, so even the leader is refused once the rally has set out.
 */
function ledBy(player: Player, server: GameServer, teamId: number): Rally {
  const rally = gathering(server, teamId)
  if (rally.leader !== player) throw new Refusal(NOT_LEADER)
  return rally
}

export const rallyAnswers = {
  ALLIANCE_Assembly_Create({ player, params, server }) {
    const { x, y, time = WAIT_TIMES[0]! } = params
    must(WAIT_TIMES.includes(time))
    needsHall(player)
    const world = worldOf(server)
    world.unfold({ x, y, width: 0, height: 0 })
    const target = world.tiles.at({ x, y })
    if (!target) throw new Refusal(NO_TARGET)
    // The constructor registers and announces the rally or throws, so neighbours are called only
    // to one that exists.
    callNeighbours(new Rally(world, player, target, muster(player, params), time))
    return {}
  },

  ALLIANCE_Assembly_Join({ player, params, server }) {
    needsHall(player)
    // The rally is looked up before the units are mustered, so a rally that is gone is what gets
    // reported first.
    gathering(server, params.teamId).join(player, muster(player, params))
    return {}
  },

  ALLIANCE_Assembly_Cancel({ player, params, server }) {
    // Sending the leader's march home is enough: Rally.update ends a rally whose leader turns
    // back, and turns the followers back too.
    ledBy(player, server, params.teamId).lead.goHome()
    return {}
  },

  ALLIANCE_Assembly_Repatriation({ player, params, server }) {
    // The leader's own march isn't among the followers, so it can't be sent back this way.
    const march = ledBy(player, server, params.teamId).followers.find(({ id }) => id === params.marchId)
    if (!march) throw new Refusal('march_over')
    march.turnBack('rally_sent_back')
    return {}
  },

  ALLIANCE_Assemblys({ player, server }) {
    if (allianceOf(player).alliance) keepAlliesActive(server, player)
    const rallies = [...ralliesOf(server)]
    const ours = rallies.filter(({ leader }) => areAllied(player, leader))
    // A rally against a member of the leader's own alliance would fit both lists; it is shown only
    // among ours.
    const theirs = rallies.filter(one => !ours.includes(one) && one.victim && areAllied(player, one.victim))
    // Whoever has received the list must also get the later pushes, above all the one that removes
    // a rally, and those go to the holders.
    for (const rally of [...ours, ...theirs]) rally.holders.add(player)
    return { assault: ours.map(describeRally), covering: theirs.map(describeRally) }
  },

  ALLIANCE_AssemblyBattleRecored({ player }) {
    const { alliance } = allianceOf(player)
    return { recordList: alliance ? battlesOf(alliance) : [] }
  },
} satisfies Answers
