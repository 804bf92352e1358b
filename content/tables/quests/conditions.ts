/*
 * Turns what a quest asks for into the fields of its row: condition, wording, icon and the guide
 * group of its go button. `ask` looks icon and way up by condition, `askToTry` by feature, and
 * both translate the way's name through `WAYS`.
 */
import { BuildingGroup } from '@/core/const/buildings'
import { QuestCondition } from '@/core/const/quests'
import { WAYS } from './ways'

/**
 * Taking the three out here removes them from the type of `ASK` too, so a quest that asks for one
 * doesn't compile.
 */
const { ownBuilding, ownUnit, beatAnyOfLevel, ...asked } = QuestCondition
/** What our quests ask for: all but these three. */
export const ASK = asked

/** The features that a quest may ask the player to try, as its `condition_id`. */
export const FEATURE = { recruited: 1, daily: 2, alliance: 3, equipment: 4 } as const

/**
 * `tried` is left out since its look depends on the feature. The other conditions each need an
 * entry in `LOOKS`, or the record doesn't compile.
 */
type Condition = Exclude<(typeof ASK)[keyof typeof ASK], typeof ASK.tried>

interface Look {
  icon: string
  /** Where its go button leads. */
  way: keyof typeof WAYS
}

const LOOKS: Record<Condition, Look> = {
  [ASK.building]: { icon: 'task_build', way: 'mergeBuildings' },
  [ASK.unit]: { icon: 'task_army', way: 'mergeUnits' },
  [ASK.areas]: { icon: 'task_area', way: 'unlockArea' },
  [ASK.power]: { icon: 'task_power', way: 'mergeUnits' },
  [ASK.family]: { icon: 'task_build', way: 'build' },
  [ASK.trained]: { icon: 'task_army', way: 'trainUnits' },
  [ASK.research]: { icon: 'task_science', way: 'researchScience' },
  [ASK.beaten]: { icon: 'task_fight', way: 'beatMonster' },
  [ASK.beatLevel]: { icon: 'task_fight', way: 'beatLevel' },
  [ASK.gathered]: { icon: 'task_gather', way: 'gather' },
}
const FEATURE_LOOKS: Record<keyof typeof FEATURE, Look> = {
  recruited: { icon: 'task_hero', way: 'recruit' },
  daily: { icon: 'task_daily', way: 'claimDaily' },
  alliance: { icon: 'task_alliance', way: 'joinAlliance' },
  equipment: { icon: 'task_equipment', way: 'openEquipSlot' },
}
/** Buildings that stand broken are repaired, not built. */
const REPAIRS: Record<number, keyof typeof WAYS | undefined> = {
  [BuildingGroup.AUTO_COLLECT]: 'repairCollector',
  [BuildingGroup.SCIENCE]: 'repairLaboratory',
  [BuildingGroup.HOSPITAL]: 'repairHospital',
  [BuildingGroup.TAXCENTER]: 'repairCoinTree',
}

/**
 * Repair wins over the count: a hospital gets '_repair' for any number. One building of another
 * family gets '_one', but a single house keeps the plain wording, as three houses do.
 */
const familyWording = (group: number, count: number) =>
  REPAIRS[group] ? '_repair' : count === 1 && group !== BuildingGroup.HOUSE ? '_one' : ''

export interface Asked {
  condition: Condition | typeof ASK.tried
  condition_id: number
  condition_num: number
  mission_name: string
  icon: string
  guide_group: number
}

/** `ask('family', BuildingGroup.HOUSE, 3)`: three houses. */
export function ask(
  what: Exclude<keyof typeof ASK, 'tried'>,
  condition_id: number,
  condition_num: number,
): Asked {
  const condition = ASK[what]
  const { icon, way } = LOOKS[condition]
  // A family that stands broken swaps 'build' for its repair way but keeps the build icon. The
  // check for 'family' matters because `condition_id` is a building group only there; another
  // kind's id could equal one by chance.
  return {
    condition,
    condition_id,
    condition_num,
    mission_name: `task_${what}${what === 'family' ? familyWording(condition_id, condition_num) : ''}`,
    icon,
    guide_group: WAYS[(what === 'family' && REPAIRS[condition_id]) || way],
  }
}

/** `askToTry('alliance')`: join one. */
export const askToTry = (feature: keyof typeof FEATURE): Asked => ({
  condition: ASK.tried,
  condition_id: FEATURE[feature],
  condition_num: 1,
  mission_name: `task_${feature}`,
  icon: FEATURE_LOOKS[feature].icon,
  guide_group: WAYS[FEATURE_LOOKS[feature].way],
})
