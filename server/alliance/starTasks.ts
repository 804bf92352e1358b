import alliance_star_task from '#/content/tables/alliance/alliance_star_task'
import type { Reward } from '#/protocol'
import { DAY } from '@/core/const/time'
import type { Answers } from '../core/Feature'
import { type Player, slice } from '../core/Player'
import { CHANGED, must } from '../core/refusals'
import { at, seconds } from '../core/time'
import { give, sumOfRewards } from '../player/rewards'
import { type Alliance, allianceSlice } from './Alliance'
import { deedsOf } from './deeds'
import { writeTo } from './letters'
import { dissolve, exists } from './membership'
import { ownAlliance } from './rights'

const TASKS = alliance_star_task.rows
/** Seconds that a new alliance has for its first star. */
const PROBATION = 3 * DAY

const ladderOf = allianceSlice(() => ({ stars: 0, deadline: 0 }))
/** A player is paid once for each star, however often he changes alliances. */
const claimsOf = slice(() => ({ stars: 0 }))

/** In the order of the tasks. */
function progressOf(alliance: Alliance): number[] {
  const { donation, help, rallyBoss, fortress } = deedsOf(alliance)
  return [alliance.members.size, donation, help, rallyBoss, fortress]
}

/** Awards the stars that are due, one after the other, and returns how many the alliance has. */
export function starsOf(alliance: Alliance): number {
  const [ladder, progress] = [ladderOf(alliance), progressOf(alliance)]
  while (ladder.stars < TASKS.length && progress[ladder.stars]! >= TASKS[ladder.stars]!.condition_num)
    ladder.stars++
  return ladder.stars
}

/** A new alliance is dissolved unless it wins its first star in time. */
export function startProbation(alliance: Alliance): void {
  ladderOf(alliance).deadline = seconds() + PROBATION
  at(seconds() + PROBATION, () => {
    if (exists(alliance) && starsOf(alliance) === 0) dissolve(alliance)
  })
}

/** The rewards of the stars that the player hasn't claimed yet. They count as claimed from now on. */
function takeStars(alliance: Alliance, player: Player): Reward | undefined {
  const claims = claimsOf(player)
  const due = TASKS.slice(claims.stars, starsOf(alliance))
  if (due.length === 0) return undefined
  claims.stars += due.length
  return sumOfRewards(due.map(({ gold, honor }) => ({ resource: { gold, honor } })))
}

/** The player is out of the alliance, and can't claim there any more. */
export function mailStars(alliance: Alliance, player: Player): void {
  const rewardStr = takeStars(alliance, player)
  if (rewardStr) writeTo(player, alliance, 'alliance_letter_stars', { rewardStr })
}

export const starTaskAnswers = {
  Get_Alliance_Star_Task({ player }) {
    const alliance = ownAlliance(player)
    const [star, progress] = [starsOf(alliance), progressOf(alliance)]
    return {
      star,
      dismiss: star === 0 ? ladderOf(alliance).deadline : 0,
      reward: Number(claimsOf(player).stars < star),
      list: TASKS.map(({ id, condition_num }, i) => ({
        id,
        val: i < star ? condition_num : Math.min(progress[i]!, condition_num),
        st: Number(i < star),
      })),
    }
  },

  Get_Alliance_Star_Task_Reward({ player }) {
    const reward = takeStars(ownAlliance(player), player)
    must(reward, CHANGED)
    return { reward: give(player, reward) }
  },
} satisfies Answers
