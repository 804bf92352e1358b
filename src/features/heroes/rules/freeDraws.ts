import { TABLE } from '@/core/table'
import { DATA } from '@/data'

/** The rows of the table "extract" that have a free draw. */
export enum Extract {
  Normal = 1,
  Advanced = 2,
  SkillBooks = 4,
}

/** The row of "data_config" with the free skill-book draws of a day. */
const FREE_BOOK_DRAWS = 20009

/** Whether a single draw of this kind is free now. */
export function isFreeDraw(extractId: number): boolean {
  const counters = DATA.UserData.HeroRecruits
  const now = DATA.ServerTime
  if (extractId === Extract.Normal) return counters.hero1FreeTodayNum > 0 && counters.hero1FreeEndTime < now
  if (extractId === Extract.Advanced) return counters.hero2FreeEndTime < now
  if (extractId !== Extract.SkillBooks) return false
  const daily = Number(TABLE.getTableDataById('data_config', FREE_BOOK_DRAWS)?.value ?? 0)
  return counters.heroSkillFreeTodayNum < daily && counters.heroSkillFreeEndTime < now
}
