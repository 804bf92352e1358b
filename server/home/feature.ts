/*
 * Joins the home island to the server. At login it writes the island's state into the reply, and
 * it lists the answers of the home modules, adding one for harvesting. The values at login have to
 * agree with those that the modules push later, or a client would differ after logging in again.
 */
import { GameDefine } from '@/core/const'
import type { Feature } from '../core/Feature'
import { isNeighbour } from '../world/neighbours/neighbours'
import { adviserAnswers, advisersCoinsOf } from './advisersCoins'
import { areaAnswers } from './areas'
import { areaWarRecord, warAnswers } from './areaWar'
import { boxAnswers } from './boxes'
import { buildingAnswers } from './building'
import { MOST_UNITS, tellChanges } from './changes'
import { firstsAnswers } from './firsts'
import { harvest } from './harvest'
import { islandOf } from './islands'
import { mergingAnswers } from './merging'
import { movingAnswers } from './moving'
import { obstacleAnswers } from './obstacles'
import { buildingOf } from './things'
import { trainingAnswers } from './training'
import { unitAnswers } from './units'
import { visitAnswers } from './visit'

export default {
  login(player, reply) {
    const island = islandOf(player)
    // The array is new, but its records are the island's own, so altering one in the reply would
    // alter the island.
    reply.buildings = [...island.buildings.values()]
    reply.armys = [...island.units.values()]
    reply.points = [...island.obstacles.values()].map(({ id, x, y }) => ({
      x,
      y,
      im: true,
      li: [{ i: id, t: GameDefine.MapPointType.Obstacle }],
    }))
    // Sent as text: areas 808 and 809 become "808,809".
    reply.areas = island.areas.join()
    reply.areaWars = [...island.wars].map(([areaId, war]) => areaWarRecord(areaId, war))
    reply.unlockArea = island.unlocks
    reply.unlockLand = 0
    reply.unlockOcean = 0
    // The same value that `tellChanges` pushes as `power` in `PUSH_STAR`.
    reply.star = island.power
    reply.pop = island.units.size
    reply.popLimit = MOST_UNITS
    reply.adventures = []
    // `wind` multiplies the shift by this level, so at level 3 the collector runs for at least
    // three shifts from now.
    reply.collectorSelfMultiple = island.collectorLevel
    reply.npcCoin = advisersCoinsOf(player).taken
  },
  furnish(player) {
    // Brings a ready-made player's quests in line with the island. Nobody looks at those of the neighbours.
    if (!isNeighbour(player)) tellChanges(player)
  },
  answers: [
    adviserAnswers,
    areaAnswers,
    boxAnswers,
    buildingAnswers,
    firstsAnswers,
    mergingAnswers,
    movingAnswers,
    obstacleAnswers,
    trainingAnswers,
    unitAnswers,
    visitAnswers,
    warAnswers,
    { GET_ORDER: ({ player, params }) => harvest(player, buildingOf(player, params.id)) },
  ],
} satisfies Feature
