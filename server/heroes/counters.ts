import { SETTING } from '@/core/const/settings'
import { dailySlice } from '../core/dailySlice'
import { type Player, slice } from '../core/Player'
import { setting } from '../core/settings'

/** What begins anew each day. The counters of `draws` have the names that clients read. */
export const todayOf = dailySlice(() => ({
  draws: {
    /** Counts down; all others count up. */
    hero1FreeTodayNum: setting(SETTING.freeRecruitmentsADay),
    heroSuperRecruit: 0,
    heroSkillFreeTodayNum: 0,
    heroSkillLotteryTodayNum: 0,
    heroEliteNum: 0,
  },
  talentRolls: 0,
}))

/** When each free draw comes next, and how full the box of the advanced draws is. */
export const waitsOf = slice(() => ({
  hero1FreeEndTime: 0,
  hero2FreeEndTime: 0,
  heroSkillFreeEndTime: 0,
  hero2Num: 0,
}))

export const countersOf = (player: Player) => ({ ...todayOf(player).draws, ...waitsOf(player) })

export function tellCounters(player: Player): void {
  player.push('PUSH_HERO_INFO', countersOf(player))
}
