import { TABLE } from '@/core/table'
import { DATA } from '@/data'
import { ItemTittleType } from '@/data/bag'
import type { HomeMap } from '@/features/home/map/HomeMap'
import { GuideData } from '../progress/GuideData'
import { findDoubleArmyById } from './pairs'
import { stepOf } from './questStart'
import { MERGE_ROW } from './steps'

/** The adviser's words on power, after which the guide goes on, and the player's mark that he has heard them. */
const WORDS = { line: 304, heard: 'power_explained' }
/** The bag's tab, counted from 0. */
export const UNITS_IN_BAG = 1

/** Has her say them when nobody has told the player yet. */
export function isPowerExplained(): boolean {
  const { UserData } = DATA
  const line = TABLE.getTableDataById('dialog', WORDS.line)
  if (!line || UserData.getLocalData(WORDS.heard, false)) return true
  UserData.setLocalData(WORDS.heard, true)
  GuideData.getInst().say(line)
  return false
}

/** They add nothing to the player's power until they stand on his island. */
export const hasUnitsInBag = (): boolean =>
  DATA.UserData.getItemListByBagType(ItemTittleType.type_army).length > 0

/** Whether merging the best pair adds more power than training one more unit. */
export function addsMoreByMerging(map: HomeMap, armyType: number): boolean {
  const [pos = -1] = findDoubleArmyById(stepOf(MERGE_ROW)?.para ?? 0)
  const unit = map.getArmyItemByPosIdx(pos)?.ItemData
  const units = Object.values(TABLE.getTableGroup('army') ?? {})
  const merged = unit && units.find(({ type, level }) => type === unit.type && level === unit.level + 1)
  const trained = map.getBuildingItemByArmyGroup(armyType)?.ItemData?.para ?? 0
  return (merged?.power_new ?? 0) > (TABLE.getTableDataById('army', trained)?.power ?? 0)
}
