import building from '#/content/tables/island/building'
import type { ArmyRecord, BuildingRecord } from '#/protocol/home'
import { ArmyState } from '@/data/home'
import type { Player } from '../core/Player'
import { must, StatusRefusal } from '../core/refusals'
import type { Place } from './Island'
import { islandOf } from './islands'

/** The status for a thing that the player doesn't own; the client then removes it from the map. */
const GONE = 23

/** The player's own building of this id, or a refusal. */
export function buildingOf(player: Player, id: unknown): BuildingRecord {
  return islandOf(player).buildings.get(Number(id)) ?? gone(id)
}

export function unitOf(player: Player, id: unknown): ArmyRecord {
  return islandOf(player).units.get(Number(id)) ?? gone(id)
}

function gone(id: unknown): never {
  throw new StatusRefusal(GONE, String(id))
}

export const isAtHand = ({ state, march }: ArmyRecord): boolean => state === ArmyState.Normal && !march

/** Refuses what no unit can do that is wounded or on the road. */
export function mustBeAtHand({ state, march }: ArmyRecord): void {
  must(state === ArmyState.Normal, 'heal_first')
  must(!march, 'unit_on_march')
}

/** The place alone, without the other parameters. */
export const placeIn = ({ x = 0, y = 0 }: Partial<Place>): Place => ({ x, y })

/** Neither under construction nor broken. */
export const works = ({ buildingId, state, broken }: BuildingRecord): boolean =>
  state >= building.row(buildingId).tap_count && broken !== 1

/** Whether the player has a building of this family that works. */
export const hasBuilding = (player: Player, group: number): boolean =>
  [...islandOf(player).buildings.values()].some(
    one => building.row(one.buildingId).group === group && works(one),
  )
