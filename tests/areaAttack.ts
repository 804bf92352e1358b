import army from '#/content/tables/army/army'
import { freeUnitsOf } from '#/server/battle/forces'
import type { Player } from '#/server/core/Player'
import { areaWarRecord } from '#/server/home/areaWar'
import { islandOf } from '#/server/home/islands'

/** The request for the next stage of an area, with the player's strongest units. */
export function areaAttack(player: Player, areaId: number) {
  const { pveId, pve_level } = areaWarRecord(areaId, islandOf(player).wars.get(areaId)!)
  const strongest = freeUnitsOf(player).sort((a, b) => army.row(b.armyId).power - army.row(a.armyId).power)
  return { areaId, pveId, armyList: strongest.slice(0, pve_level.player_number).map(({ id }) => id) }
}

/** Makes an area's fight the second of the game: a single stage, which any lived-in island wins. */
export const weakenGuards = (player: Player, areaId: number): void =>
  void islandOf(player).wars.set(areaId, { unlock: 2, won: 0 })
