/*
 * Connects territory with the rest of the server: it hands over the alliance hooks, the two kinds
 * of march that go to a fortress or a boss, and the request handlers. The hooks keep map and
 * marches in step with an alliance as members leave, as it changes, or when it is dissolved.
 */
import { GameDefine } from '@/core/const'
import { allianceOf } from '../alliance/Alliance'
import { allAlliances } from '../alliance/readyMade'
import type { Feature } from '../core/Feature'
import { NO_ALLY } from '../world/marches/March'
import { worldOf } from '../world/World'
import { AllianceBoss, bossOf } from './AllianceBoss'
import { bossAnswers } from './bossAnswers'
import { bossAttack } from './bossAttack'
import { buildingAnswers } from './buildingAnswers'
import { Fortress } from './Fortress'
import { garrison } from './garrison'
import { fortressesOf } from './land'
import { buildMeanwhile, furnishTerritory } from './readyMade'

const { MarchType } = GameDefine

export default {
  alliance: {
    furnish: furnishTerritory,
    lived: buildMeanwhile,
    // `buildId` is compared with the id of the standing fortress, not with its row in the table.
    placeOfBuilding: (alliance, buildId) => fortressesOf(alliance).find(({ id }) => id === buildId),
    // Marches to other targets go on; those to a fortress or a boss turn back with `NO_ALLY`.
    left({ server }, player) {
      for (const march of worldOf(server).marches.of(player))
        if (march.target instanceof Fortress || march.target instanceof AllianceBoss) march.turnBack(NO_ALLY)
    },
    dissolved(alliance) {
      // `fortressesOf` returns a new array, so `remove` can't disturb the loop.
      for (const fortress of fortressesOf(alliance)) fortress.remove()
      bossOf(alliance).summoned?.leave()
    },
    changed(alliance) {
      for (const fortress of fortressesOf(alliance)) worldOf(alliance.server).tiles.put(fortress)
    },
  },
  world: {
    // The neighbours' alliances bring their fortresses with them.
    populate: ({ server }) => allAlliances(server),
    errands: { [MarchType.ALLIANCE_BUILDING]: garrison, [MarchType.ALLIANCE_BOSS]: bossAttack },
  },
  // A donation of coins costs more from then on.
  levelReached(player) {
    // A player without an alliance gets an empty list below, and nobody is told anything.
    const { alliance } = allianceOf(player)
    for (const fortress of alliance ? fortressesOf(alliance) : []) fortress.tell(player)
  },
  answers: [buildingAnswers, bossAnswers],
} satisfies Feature
