// Free gifts for staying online.
import online_reward from '#/content/tables/quests/online_reward'
import type { TimeReward } from '#/protocol/gifts'
import type { Answers } from '../core/Feature'
import { type Player, slice } from '../core/Player'
import { Refusal } from '../core/refusals'
import { nextDay, seconds } from '../core/time'
import { payOut } from '../quests/pay'

const waitOf = slice(() => ({ until: 0, times: 0, rewardTime: 0 }))

/** The gifts begin anew with the day's first login reply. */
export function timeRewardAtLogin(player: Player): TimeReward {
  const wait = waitOf(player)
  if (wait.until !== nextDay()) Object.assign(wait, { until: nextDay(), times: 0, rewardTime: seconds() })
  return { times: wait.times, rewardTime: wait.rewardTime }
}

export const onlineAnswers = {
  GetTimeReward({ player }) {
    const wait = waitOf(player)
    const row = online_reward.find(wait.times + 1)
    if (!row) throw new Refusal('supply_tomorrow')
    if (seconds() < wait.rewardTime + row.time) throw new Refusal('online_reward_early')
    const timeReward = { times: row.id, rewardTime: seconds() }
    Object.assign(wait, timeReward)
    return { reward: payOut(player, row.reward), timeReward }
  },
} satisfies Answers
