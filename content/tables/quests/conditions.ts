/** What a quest asks for, by the client's numbers. */
export const ASK = {
  building: 101,
  unit: 102,
  areas: 103,
  power: 104,
  family: 105,
  trained: 106,
  research: 107,
  /** The client words this one by its count alone, so it serves for all of `FEATURE`. */
  tried: 108,
  beaten: 201,
  beatLevel: 202,
  gathered: 203,
} as const

/** The features that a quest may ask the player to try, as its `condition_id`. */
export const FEATURE = { recruited: 1, daily: 2, alliance: 3, equipment: 4 } as const

type Condition = Exclude<(typeof ASK)[keyof typeof ASK], typeof ASK.tried>

/** The picture beside a quest, and the finger guide that its go button starts. */
const LOOKS: Record<Condition, { icon: string; guide: number }> = {
  [ASK.building]: { icon: 'task_build', guide: 16 },
  [ASK.unit]: { icon: 'task_army', guide: 18 },
  [ASK.areas]: { icon: 'task_area', guide: 20 },
  [ASK.power]: { icon: 'task_power', guide: 17 },
  [ASK.family]: { icon: 'task_build', guide: 12 },
  [ASK.trained]: { icon: 'task_army', guide: 19 },
  [ASK.research]: { icon: 'task_science', guide: 13 },
  [ASK.beaten]: { icon: 'task_fight', guide: 14 },
  [ASK.beatLevel]: { icon: 'task_fight', guide: 15 },
  [ASK.gathered]: { icon: 'task_gather', guide: 24 },
}
const FEATURE_LOOKS: Record<keyof typeof FEATURE, { icon: string; guide: number }> = {
  recruited: { icon: 'task_hero', guide: 28 },
  daily: { icon: 'task_daily', guide: 29 },
  alliance: { icon: 'task_alliance', guide: 30 },
  equipment: { icon: 'task_equipment', guide: 31 },
}
/** Buildings that stand broken are repaired, not built. */
const REPAIRS: Record<number, number> = { 1800: 21, 1900: 27, 2100: 23, 2200: 22 }

const familyWording = (group: number, count: number) =>
  REPAIRS[group] ? '_repair' : count === 1 && group !== 1700 ? '_one' : ''

export interface Asked {
  condition: Condition | typeof ASK.tried
  condition_id: number
  condition_num: number
  mission_name: string
  icon: string
  guide_group: number
}

/** `ask('family', 1700, 3)`: three houses. */
export function ask(
  what: Exclude<keyof typeof ASK, 'tried'>,
  condition_id: number,
  condition_num: number,
): Asked {
  const condition = ASK[what]
  const { icon, guide } = LOOKS[condition]
  return {
    condition,
    condition_id,
    condition_num,
    mission_name: `task_${what}${what === 'family' ? familyWording(condition_id, condition_num) : ''}`,
    icon,
    guide_group: (what === 'family' && REPAIRS[condition_id]) || guide,
  }
}

/** `askToTry('alliance')`: join one. */
export const askToTry = (feature: keyof typeof FEATURE): Asked => ({
  condition: ASK.tried,
  condition_id: FEATURE[feature],
  condition_num: 1,
  mission_name: `task_${feature}`,
  icon: FEATURE_LOOKS[feature].icon,
  guide_group: FEATURE_LOOKS[feature].guide,
})
