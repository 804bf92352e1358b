import { LOCAL } from '@/core/local'
import { TABLE } from '@/core/table'

/** What a report calls its defender; null unless its `pveId` names a row of "monster". */
export function monsterOf(pveId = 0) {
  const row = pveId > 0 ? TABLE.getTableDataById('monster', pveId) : undefined
  const group = row && TABLE.getTableDataById('monster_group', row.group_id)
  return row && group ? { name: LOCAL.getText(group.name), icon: group.icon, level: row.level, group } : null
}
