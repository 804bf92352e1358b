/*
 * Decides from the player's counters and the server time whether a draw costs nothing. Normal and
 * skill book draws need both a free draw left today and a wait that is over, advanced ones only
 * the latter.
 */
import { SETTING } from '@/core/const/settings'
import { setting } from '@/core/table'
import { DATA } from '@/data'

/** The rows of the table "extract". */
export enum Extract {
  Normal = 1,
  Advanced = 2,
  Super = 3,
  SkillBooks = 4,
  Land = 5,
  Sea = 6,
  Air = 7,
}

export const freeBookDrawsLeft = (): number =>
  setting(SETTING.freeSkillBookDrawsADay) - DATA.UserData.HeroRecruits.heroSkillFreeTodayNum

/** Whether a single draw of this kind is free now. */
export function isFreeDraw(extractId: number): boolean {
  const counters = DATA.UserData.HeroRecruits
  const now = DATA.ServerTime
  // This counter holds the draws still left, while the one for skill books is subtracted from a
  // daily allowance. The comparison is strict, so the draw isn't free yet at the end time itself.
  if (extractId === Extract.Normal) return counters.hero1FreeTodayNum > 0 && counters.hero1FreeEndTime < now
  if (extractId === Extract.Advanced) return counters.hero2FreeEndTime < now
  if (extractId !== Extract.SkillBooks) return false
  return freeBookDrawsLeft() > 0 && counters.heroSkillFreeEndTime < now
}
