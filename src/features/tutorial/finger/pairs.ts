import { TABLE } from '@/core/table'
import { DATA } from '@/data'
import { service } from '@/framework/service'

/** The second argument of `getMinDisDoubleItem`. */
const [UNITS, BUILDINGS] = [0, 1]

interface Row {
  id: number
  level: number
}

/** The ids of the levels below a row in its family, highest first. The list ends at the first missing level. */
function levelsBelow<R extends Row>(rows: R[], id: number, familyOf: (row: R) => number): number[] {
  const top = rows.find(row => row.id === id)
  if (!top || !familyOf(top)) return []
  const family = rows.filter(row => familyOf(row) === familyOf(top))
  const ids: number[] = []
  for (let level = top.level - 1; level > 0; level--) {
    const row = family.find(one => one.level === level)
    if (!row) break
    ids.push(row.id)
  }
  return ids
}

const buildings = () => Object.values(TABLE.getTableGroup('building') ?? {})
const units = () => Object.values(TABLE.getTableGroup('army') ?? {})
const buildingsBelow = (id: number) => levelsBelow(buildings(), id, row => row.group)
const unitsBelow = (id: number) => levelsBelow(units(), id, row => row.type)

/** The row, or the highest of its family that research lets the player merge to. */
function inReach<R extends Row>(
  rows: R[],
  id: number,
  familyOf: (row: R) => number,
  highest: (family: number) => number,
): number {
  const top = rows.find(row => row.id === id)
  if (!top) return id
  const family = familyOf(top)
  const level = highest(family)
  return level < top.level
    ? (rows.find(row => row.level === level && familyOf(row) === family)?.id ?? id)
    : id
}

export const unitInReach = (id: number): number =>
  inReach(
    units(),
    id,
    row => row.type,
    family => DATA.UserData.getMergeArmyMaxLevel(family),
  )

const pairOf = (id: number, kind: number) => service('itemMerge').getMinDisDoubleItem(id, kind)

/**
 * The building that the family's two lowest twins merge to, or without twins the highest that research allows. Two of the
 * best houses earn far more than the one that they become; two of the lowest cost little, and make room.
 */
export function buildingOfLowestPair(id: number): number {
  const best = inReach(
    buildings(),
    id,
    row => row.group,
    family => DATA.UserData.getMergeBuildingMaxLevel(family),
  )
  const ids = [best, ...buildingsBelow(best)]
  return ids[ids.findLastIndex(one => pairOf(one, BUILDINGS).length === 2) - 1] ?? best
}

function firstPair(ids: number[], kind: number): number[] {
  for (const id of ids) {
    const pair = pairOf(id, kind)
    if (pair.length === 2) return pair
  }
  return []
}

/** The positions of the closest pair of the highest level below the building's that has one; else empty. */
export const findDoubleBuildById = (id: number): number[] => firstPair(buildingsBelow(id), BUILDINGS)

export const findDoubleArmyById = (id: number): number[] => firstPair(unitsBelow(id), UNITS)

/** The highest level, up to this unit's, of which the player owns two; else 0. */
export const findDoubleArmyByMaxLvId = (id: number): number =>
  [id, ...unitsBelow(id)].find(one => DATA.UserData.getAllArmyByArmyId(one).length > 1) ?? 0
