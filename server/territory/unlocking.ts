/*
 * Works out whether an alliance may build a fortress it hasn't placed. Four needs from the table
 * row are compared with what the alliance has, and the entry returned is either ready or locked.
 */
import type { BuildingEntry } from '#/protocol/territory'
import { AllianceTerritoryBuildStatus as Status } from '@/core/const/alliance'
import type { Alliance } from '../alliance/Alliance'
import { powerOf } from '../alliance/info'
import { allianceSciencesOf } from '../allianceScience/sciences'
import { progressOf } from '../player/progress'
import type { BuildingRow } from './Fortress'

/** The entry of a building that the alliance has not placed: locked, or ready to be built. */
export function unplacedEntry(alliance: Alliance, row: BuildingRow): BuildingEntry {
  const { players } = alliance
  // "3,20" asks for 3 members of level 20 or higher.
  const [strong = 0, level = 0] = row.unlock4.split(',').map(Number)
  const needs = [row.unlock1, row.unlock2, row.unlock3, strong]
  const have = [
    players.length,
    powerOf(alliance),
    [...allianceSciencesOf(alliance).values()].reduce((sum, { lv }) => sum + lv, 0),
    players.filter(member => progressOf(member).level >= level).length,
  ]
  // `needs` and `have` are matched by position, so their order must stay the same. Reaching a need
  // exactly is enough.
  if (needs.every((need, i) => have[i]! >= need)) return { id: row.id, st: Status.CanBuild, uuid: 0 }
  // `lock` carries what the alliance has, not what it lacks, under keys from 1: 12 members appear
  // as `1: 12`.
  return { id: row.id, st: Status.Locked, uuid: 0, lock: Object.fromEntries(have.map((n, i) => [i + 1, n])) }
}
