/*
 * Swaps a player's items for rewards in a running activity, up to a limit for each trade. The
 * counts are kept per player and activity, and the state that clients see is worked out from them
 * and the convert table. A request checks the limit, spends the prices, stores the new count and
 * then gives the reward.
 */
import convert from '#/content/tables/activities/convert'
import { GameDefine } from '@/core/const'
import { spend } from '../bag/stock'
import type { Answers } from '../core/Feature'
import type { Player } from '../core/Player'
import { Refusal } from '../core/refusals'
import { give } from '../player/rewards'
import type { Activity } from './Activity'
import { rewardOfPrize } from './prizes'
import { activitySlice, runningActivity } from './rounds'

const { UNFINISHED, REWARDED } = GameDefine.ActivityTargetState

/** How often the player has made each trade. */
const tradesOf = activitySlice(() => new Map<number, number>())

function tradeState(player: Player, activity: Activity, id: number) {
  const num = tradesOf(player, activity).get(id) ?? 0
  return { num, state: num < convert.row(id).times ? UNFINISHED : REWARDED }
}

export function tradeRecord(player: Player, activity: Activity, id: number) {
  const { times, reward } = convert.row(id)
  return { id, target: times, rewardId: reward, ...tradeState(player, activity, id) }
}

export const tradeAnswers = {
  GET_CONVERT_REWARD({ player, params: { aid, tid, convertNum } }) {
    const activity = runningActivity(player, aid)
    const trade = activity.trades?.includes(tid) ? convert.row(tid) : undefined
    // With 3 made, 2 wanted and a limit of 5, `made` is 5 and passes.
    const made = (tradesOf(player, activity).get(tid) ?? 0) + convertNum
    if (!trade || made > trade.times) throw new Refusal('activity_none_left')
    // Prices are separated by commas, each as item|count: '7|2,9|1' with a convertNum of 3 spends
    // 6 of item 7 and 3 of item 9.
    for (const price of trade.needItem.split(',')) {
      const [item, count] = price.split('|').map(Number) as [number, number]
      spend(player, 'items', item, count * convertNum)
    }
    tradesOf(player, activity).set(tid, made)
    const reward = give(player, rewardOfPrize(trade.reward, convertNum))
    return { aid, tid, ...tradeState(player, activity, tid), reward }
  },
} satisfies Answers
