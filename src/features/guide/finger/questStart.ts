import { GameDefine } from '@/core/const'
import { type RowOf, TABLE } from '@/core/table'
import { DATA } from '@/data'
import { service } from '@/framework/service'

export type Step = RowOf<'guide_free'>
export type GuidedQuest = (RowOf<'task'> | RowOf<'dailyTask'>) & { isMain: boolean }

/** The guide groups that don't take the quest's condition as it stands. */
const GROUP = { building: 11, research: 13, anyMonster: 14, monsterOfLevel: 15, landUnits: 17 }
const PREREQUISITE_ROW = 2299
const MONSTER_JUMP_ROW = 3701
const LAND_ARMY = 101

export const stepOf = (id: number): Step | null => TABLE.getTableDataById('guide_free', id) ?? null

/** Where a quest's guide begins, what it looks for, and the level of a monster to search. */
export function startOf({ guide_group: group, condition_id, condition_num }: GuidedQuest) {
  const { UserData } = DATA
  let [para, amount, named] = [condition_id, condition_num, 0]
  if (group === GROUP.building) para = TABLE.getTableDataById('building', para)?.group ?? para
  if (group === GROUP.landUnits) para = LAND_ARMY
  if (group === GROUP.research) {
    const own = TABLE.getTableDataById('science', condition_id)?.group_id
    para = own || para
    if (own !== undefined && own !== getGuideScienceGroupId(condition_id)) named = PREREQUISITE_ROW
  }
  if (group === GROUP.anyMonster) amount = Math.max(1, UserData.Level - 2)
  const isHunt = group === GROUP.anyMonster || group === GROUP.monsterOfLevel
  if (isHunt && UserData.FunctionOn(GameDefine.FunctionKey.jumpToMonster)) named = MONSTER_JUMP_ROW
  const steps = Object.values(TABLE.getTableGroup('guide_free') ?? {})
  const step = stepOf(named) ?? steps.findLast(row => row.group > 0 && row.group === group) ?? null
  return { step, para, amount }
}

/** The group of the deepest prerequisite that the science still lacks; its own when it lacks none. */
function getGuideScienceGroupId(scienceId: number): number {
  const group = TABLE.getTableDataById('science', scienceId)?.group_id ?? 0
  let link = service('scienceGuide').GuideLearnScience(group)
  if (!link) return group
  while (link.conditions[0]) link = link.conditions[0]
  return TABLE.getTableDataById('science', link.id)?.group_id ?? group
}
