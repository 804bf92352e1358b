// Free gifts for staying online.
import online_reward from '#/content/tables/quests/online_reward'
import type { TimeReward } from '#/protocol/gifts'
import { dayOf } from '@/engine'
import { dailySlice } from '../core/dailySlice'
import type { Answers } from '../core/Feature'
import { Refusal } from '../core/refusals'
import { midnightOf, seconds } from '../core/time'
import { mailLeftovers } from '../mail/leftovers'
import { payOut, rewardFor } from '../quests/pay'

/** A login reply is the first to ask for it on each day, so the day's first wait begins with that. */
export const timeRewardOf = dailySlice(
  (): TimeReward => ({ times: 0, rewardTime: seconds() }),
  (player, { times, rewardTime }) => {
    const row = online_reward.find(times + 1)
    const isDue = row && rewardTime + row.time <= midnightOf(dayOf(1000 * rewardTime) + 1)
    if (isDue) mailLeftovers(player, 'online_reward_letter', [rewardFor(player, row.reward)])
  },
)

export const onlineAnswers = {
  GetTimeReward({ player }) {
    const wait = timeRewardOf(player)
    const row = online_reward.find(wait.times + 1)
    if (!row) throw new Refusal('supply_tomorrow')
    if (seconds() < wait.rewardTime + row.time) throw new Refusal('online_reward_early')
    const timeReward = { times: row.id, rewardTime: seconds() }
    Object.assign(wait, timeReward)
    return { reward: payOut(player, row.reward), timeReward }
  },
} satisfies Answers
