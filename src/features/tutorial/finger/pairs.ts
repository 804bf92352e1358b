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

const buildingsBelow = (id: number) =>
  levelsBelow(Object.values(TABLE.getTableGroup('building') ?? {}), id, row => row.group)
const unitsBelow = (id: number) =>
  levelsBelow(Object.values(TABLE.getTableGroup('army') ?? {}), id, row => row.type)

function firstPair(ids: number[], kind: number): number[] {
  for (const id of ids) {
    const pair = service('itemMerge').getMinDisDoubleItem(id, kind)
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
