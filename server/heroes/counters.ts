import data_config from '#/content/tables/settings/data_config'
import { type Player, slice } from '../core/Player'
import { at, nextDay } from '../core/time'

/** What begins anew each day, under the names that clients read. */
const FRESH_DAY = {
  /** Counts down; all others count up. */
  hero1FreeTodayNum: Number(data_config.row(20002).value),
  heroSuperRecruit: 0,
  heroSkillFreeTodayNum: 0,
  heroSkillLotteryTodayNum: 0,
  heroEliteNum: 0,
}

export const countersOf = slice(() => ({
  recruits: { ...FRESH_DAY, hero1FreeEndTime: 0, hero2FreeEndTime: 0, heroSkillFreeEndTime: 0, hero2Num: 0 },
  talentRolls: 0,
  isResetDue: false,
}))

export type Recruits = ReturnType<typeof countersOf>['recruits']

/** The counters, for a request that uses some of the day's allowance up: they are reset when the day ends. */
export function countToday(player: Player): ReturnType<typeof countersOf> {
  const counters = countersOf(player)
  if (!counters.isResetDue)
    at(nextDay(), () => {
      Object.assign(counters, { talentRolls: 0, isResetDue: false })
      player.push('PUSH_HERO_INFO', Object.assign(counters.recruits, FRESH_DAY))
    })
  counters.isResetDue = true
  return counters
}
