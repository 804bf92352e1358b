import { BuildingGroup } from '@/core/const/buildings'
import { setting, TABLE } from '@/core/table'
import { type Pack, sizePack } from '@/core/tools/rules/goods'
import { DATA } from '../clock'

/** What a pack of coins or experience holds at the player's level; null for other types of goods. */
export function packOf(type: number): Pack | null {
  const house = TABLE.getTableByKey(
    'building',
    'group',
    BuildingGroup.HOUSE,
    'level',
    DATA.UserData.Level,
  )?.[0]
  return sizePack(type, house, setting)
}
