import building from '#/content/tables/island/building'
import type { ArmyRecord, BuildingRecord } from '@/data/home'
import { IMPOSSIBLE, StatusRefusal } from '../core/Feature'
import type { Player } from '../core/Player'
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

/** Refuses a request that a correct client would never send. */
export function must(condition: unknown): asserts condition {
  if (!condition) throw new StatusRefusal(IMPOSSIBLE)
}

/** The place alone, without the other parameters. */
export const placeIn = ({ x = 0, y = 0 }: Partial<Place>): Place => ({ x, y })

/** Neither under construction nor broken. */
export const works = ({ buildingId, state, broken }: BuildingRecord): boolean =>
  state >= building.row(buildingId).tap_count && broken !== 1
