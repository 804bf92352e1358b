/*
 * Builds the record of the marches stationed at a place. `garrisonAt` answers a request by picking
 * the marches that the asking player may see, and `garrisonRecord` packs them, with the units of
 * each force grouped by `byKind`. Code that has already chosen its marches can call
 * `garrisonRecord` directly.
 */
import type { Position } from '#/protocol/core'
import type { ArmyRecord } from '#/protocol/home'
import type { Garrison } from '#/protocol/worldSites'
import { getWorldPosByServerPointId } from '@/core/tools/grid/worldGrid'
import { pointIdOf } from '@/core/world'
import { unitsIn } from '../battle/forces'
import type { Call } from '../core/Feature'
import { profileOf } from '../profile/feature'
import { areAllied } from '../world/cities/City'
import type { March } from '../world/marches/March'
import { worldOf } from '../world/World'

/**
 * Units with army ids 7, 9 and 7 and own ids 1, 2 and 3 become 7 with [1, 3], then 9 with [2].
 */
const byKind = (units: ArmyRecord[]) =>
  [...new Set(units.map(({ armyId }) => armyId))].map(armyId => ({
    armyId,
    armyDbIds: units.filter(unit => unit.armyId === armyId).map(({ id }) => id),
  }))

export const garrisonRecord = (place: Position, marches: March[]): Garrison => ({
  pointId: pointIdOf(place),
  defenseMarchList: marches.map(({ record, owner, force }) => ({
    marchInfo: { ...record, playerInfo: JSON.stringify(profileOf(owner)) },
    armyInfoList: byKind(unitsIn(force)),
  })),
})

/** The player's own marches and those of his allies that stay on a tile of any kind. */
export function garrisonAt({ player, params, server }: Call<'GET_WORLD_POINT_MARCH'>): Garrison {
  const { tiles, marches } = worldOf(server)
  const place = getWorldPosByServerPointId(params.pointId)
  const tile = tiles.at(place)
  // Without a tile there, the answer is still a record, with an empty list.
  const allies = tile ? marches.stayingAt(tile).filter(({ owner }) => areAllied(player, owner)) : []
  return garrisonRecord(place, allies)
}
