import { type RowOf, TABLE } from '@/core/table'
import { service } from '@/framework/service'

type Science = RowOf<'science'> | null | undefined

const ALL_TREES = -1

/** Whether the player's level and the prerequisite sciences allow this research. */
export function CheckScienceLevelUpConditionEnough(row: Science): boolean {
  const user = service('userData')
  if (!row || row.unlock_level > user.Level) return false
  return String(row.condition_science)
    .split(',')
    .map(id => TABLE.getTableDataById('science', id))
    .every(needed => !needed || (user.getScienceByGroupId(needed.group_id)?.Data?.level ?? 0) >= needed.level)
}

/** Whether the research can start now: its conditions are met and the player has the items. */
export const CheckScienceLevelUpEnable = (row: Science): boolean =>
  CheckScienceLevelUpConditionEnough(row) &&
  service('userData').getItemAmount(row!.item_id) >= row!.item_amount

/** Whether the next level of any science can be learned now, in one tree or (-1) in all. */
export function HaveLevelUpEnableScience(type = 1): boolean {
  const user = service('userData')
  const seen = new Set<number>()
  for (const row of Object.values(TABLE.getTableGroup('science') ?? {})) {
    const { group_id, id, tree_type } = row
    if ((type !== ALL_TREES && tree_type !== type) || seen.has(group_id)) continue
    if (id <= (user.getScienceByGroupId(group_id)?.ScienceId ?? 0)) continue
    seen.add(group_id)
    if (CheckScienceLevelUpEnable(row)) return true
  }
  return false
}
