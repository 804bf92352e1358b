import { GameDefine } from '@/core/const'
import { QuestCondition } from '@/core/const/quests'
import { type RowOf, TABLE } from '@/core/table'
import { DATA } from '@/data'
import { service } from '@/framework/service'
import { levelOf, mainScreenEntries } from '@/ui/slots'
import { monsterLevels } from '@/ui/worldMap/searchMonster'
import { BUILD_BAR } from '../sight'
import { buildingOfLowestPair, unitInReach } from './pairs'
import { StepType } from './steps'

export type Step = RowOf<'guide_free'>
export type GuidedQuest = (RowOf<'task'> | RowOf<'dailyTask'>) & { isMain: boolean }

/** The guide groups that don't take the quest's condition as it stands. */
const GROUP = { building: 11, research: 13, anyMonster: 14, monsterOfLevel: 15, landUnits: 17, gathering: 24 }
const HUNTS: readonly number[] = [GROUP.anyMonster, GROUP.monsterOfLevel]
const PREREQUISITE_ROW = 2299
/** The `type` of a chapter's record that is one of its tasks. */
const CHAPTER_TASK = 1
const MONSTER_JUMP_ROW = 3701
const LAND_ARMY = 101

export const stepOf = (id: number): Step | null => TABLE.getTableDataById('guide_free', id) ?? null

/** Where a quest's guide begins, and what it looks for. */
export function startOf({ guide_group: group, condition_id }: GuidedQuest) {
  let [para, named] = [condition_id, 0]
  if (group === GROUP.building) para = TABLE.getTableDataById('building', para)?.group ?? para
  if (group === GROUP.landUnits) para = LAND_ARMY
  if (group === GROUP.research) {
    const own = TABLE.getTableDataById('science', condition_id)?.group_id
    para = own || para
    if (own !== undefined && own !== getGuideScienceGroupId(condition_id)) named = PREREQUISITE_ROW
  }
  const steps = Object.values(TABLE.getTableGroup('guide_free') ?? {})
  const step = stepOf(named) ?? steps.findLast(row => row.group > 0 && row.group === group) ?? null
  return { step, para }
}

/** The switch leads hunters to a monster at once, without the way to the world map. */
export const shortcut = (step: Step): Step =>
  HUNTS.includes(step.group) && DATA.UserData.FunctionOn(GameDefine.FunctionKey.jumpToMonster)
    ? (stepOf(MONSTER_JUMP_ROW) ?? step)
    : step

/** What a chain looks for when its caller names nothing: of what merges, only what research lets merge. */
export function usualPara(start: Step): number {
  switch (stepOf(start.next_id)?.type) {
    case StepType.MergeBuildings:
      return buildingOfLowestPair(start.para)
    case StepType.MergeUnits:
      return unitInReach(start.para)
    default:
      return start.para
  }
}

/** The level at which the main screen's button opens that the step points at; 0 for any other target. */
export function levelFor({ ui_name, button_name }: Step): number {
  const entry = mainScreenEntries().get(button_name.split('/').at(-1)!)
  return ui_name === 'MainUI' && entry ? levelOf(entry) : 0
}

/** The player level from which the chain's building is sold, or the monsters of the quest stand around his city. */
export function opensAt(start: Step, family: number, quest: GuidedQuest | null): number {
  for (let step: Step | null = start; step; step = stepOf(step.next_id)) {
    if (step.ui_name === BUILD_BAR)
      return (
        TABLE.getTableByKey('building', 'group', family)?.find(({ level }) => level === 1)?.player_level ?? 0
      )
    if (step.type === StepType.Monster)
      return monsterLevelFor(quest) - (monsterLevels().max - DATA.UserData.Level)
  }
  return 0
}

/** Chapters keep their tasks apart from the other quests. */
export function isUnfinished({ id, isMain }: GuidedQuest): boolean {
  const { UserData } = DATA
  const task = UserData.ChapterTaskList.find(({ type, chapter }) => type === CHAPTER_TASK && chapter === id)
  const quest = isMain ? UserData.getQuestDataById(id) : UserData.DailyQuests.find(({ Id }) => Id === id)
  return (isMain && task ? task.state : quest?.State) === GameDefine.QuestState.UN_FINISHED
}

/** The level that the quest asks for; where any serves, of one that the player beats easily. */
export function monsterLevelFor(quest: GuidedQuest | null): number {
  if (quest?.guide_group === GROUP.monsterOfLevel) return quest.condition_num
  return Math.max(1, DATA.UserData.Level - 2)
}

/** What the search panel presets for a guide without a quest, by the group of its first step. */
export const wishOf = ({ group }: Step, para: number) =>
  group === GROUP.gathering ? { condition: QuestCondition.gathered, condition_id: para } : null

/** The group of the deepest prerequisite that the science still lacks; its own when it lacks none. */
function getGuideScienceGroupId(scienceId: number): number {
  const group = TABLE.getTableDataById('science', scienceId)?.group_id ?? 0
  let link = service('scienceGuide').GuideLearnScience(group)
  if (!link) return group
  while (link.conditions[0]) link = link.conditions[0]
  return TABLE.getTableDataById('science', link.id)?.group_id ?? group
}
