import { LOCAL } from '@/core/local'
import type { RowOf } from '@/core/table'
import { DATA } from '@/data'
import { UI } from '@/ui'
import { conditionsOf, ScienceController } from './ScienceController'

type Science = RowOf<'science'>

/** A science to learn, with the levels of other groups that must be learned before it, in that order. */
export interface ScienceGuideNode {
  id: number
  /** The science that needs this one; absent on the root. */
  conditionOfId?: number
  conditions: ScienceGuideNode[]
}

/**
 * The chain that leads to a group's next level. Null when the group is complete, or when any link needs a higher
 * player level; `onTooEarly` then gets that link.
 */
export function GuideLearnScience(groupId: number, onTooEarly = tellLevel): ScienceGuideNode | null {
  const next = ScienceController.GetNextScienceDataByGroupId(groupId)
  return next ? GuideLearnScienceById(next, new Set(), onTooEarly) : null
}

function GuideLearnScienceById(
  row: Science,
  scienceIds: Set<number>,
  onTooEarly: (row: Science) => void,
): ScienceGuideNode | null {
  if (DATA.UserData.Level < row.unlock_level) {
    onTooEarly(row)
    return null
  }
  scienceIds.add(row.id)
  const conditions: ScienceGuideNode[] = []
  for (const { group_id, level } of conditionsOf(row)) {
    if (group_id === row.group_id) continue
    for (const needed of ScienceController.GetScienceDataByGroupId(group_id, level)) {
      if (scienceIds.has(needed.id)) continue
      const link = GuideLearnScienceById(needed, scienceIds, onTooEarly)
      if (!link) return null
      conditions.push({ ...link, conditionOfId: row.id })
    }
  }
  return { id: row.id, conditions }
}

/** The level is an argument: written right after the first text, which may end in a level, both would read as one number. */
function tellLevel({ unlock_level, level, name }: Science): void {
  UI.ShowTips(LOCAL.getText('100090', unlock_level) + LOCAL.getText('101063', level) + LOCAL.getText(name))
}

/** Opens the research panel on the group's chain; false when there is none. `callBack` hears how the panel ended. */
export function ShowLearnGuidScience(groupId: number, callBack?: (isLearned: boolean) => void): boolean {
  const chain = GuideLearnScience(groupId)
  if (chain) UI.OpenUI('ScienceLearnPanel', chain, callBack)
  return chain !== null
}
