import { freeUnitsOf } from '#/server/battle/forces'
import type { Player } from '#/server/core/Player'

const PLACES = [1, 2, 3, 11, 12]

/** The parameters of a march with the player's best free units. */
export function bestArmy(player: Player, count = PLACES.length) {
  const best = freeUnitsOf(player).sort((a, b) => (b.armyId % 100) - (a.armyId % 100))
  const armyList = best.slice(0, count).map(({ armyId }, i) => ({ pos: PLACES[i], armyId, armyNum: 1 }))
  return { armyList, heroList: [] }
}
