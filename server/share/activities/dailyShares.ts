/*
 * Rewards a player's daily shares with gold and boxes that pile up until he claims them.
 * rewardDailyShare draws the prizes, addToHeaps stores them and pushes the new counts, and
 * EVERYDAYREWARD_GET_REWARD empties one heap into the player's goods. Invitations add boxes to the
 * same heaps.
 */
import type { ShareCounts } from '#/protocol/shareActivities'
import { SETTING } from '@/core/const/settings'
import type { Activity } from '../../activities/Activity'
import { rewardOfPrize } from '../../activities/prizes'
import { runningActivity } from '../../activities/rounds'
import { freshDice } from '../../core/Dice'
import { dailySlice } from '../../core/dailySlice'
import type { Answers } from '../../core/Feature'
import { type Player, slice } from '../../core/Player'
import { Refusal } from '../../core/refusals'
import { setting } from '../../core/settings'
import { give } from '../../player/rewards'
import { sharers } from './common'

const SHARES_A_DAY = 3
const [TOP_GOLD, BOX_ITEM] = [setting(SETTING.dailyShareTopGold), setting(SETTING.dailyShareBoxItem)]
/** What a share brings: gold in this range, rarely the top prize, and sometimes a box besides. */
const [LEAST_GOLD, USUAL_GOLD, TOP_CHANCE, BOX_CHANCE] = [2, 8, 0.02, 0.3]

export const DAILY_SHARES: Activity = {
  id: 23,
  showUiType: 'ActivityEveryReward',
  priority: 17,
  look: 'everyDayShare',
  name: 'share_bottle_002',
  desc: 'activity_desc_23',
  isFor: sharers,
}

/**
 * Unclaimed prizes outlast the day, while the number of shares starts again daily.
 */
const heapsOf = slice(({ kind }) => (kind === 'rich' ? { boxes: 2, gold: 15 } : { boxes: 0, gold: 0 }))
const todayOf = dailySlice(() => ({ shares: 0 }))

function countsOf(player: Player): ShareCounts {
  const { boxes, gold } = heapsOf(player)
  // The client gets the shares left rather than those made: after one of 3 it reads 2. lotteryNum
  // carries the amount of waiting gold.
  return { todayShareNum: SHARES_A_DAY - todayOf(player).shares, shareRewardNum: boxes, lotteryNum: gold }
}

function tellCounts(player: Player): void {
  player.push('EVERYDAYREWARD_UPDATE_PUSH', { ...countsOf(player) })
}

/**
 * Negative amounts take from a heap, which is how a claim empties it.
 */
export function addToHeaps(player: Player, { boxes = 0, gold = 0 }): void {
  heapsOf(player).boxes += boxes
  heapsOf(player).gold += gold
  tellCounts(player)
}

export function rewardDailyShare(player: Player): void {
  runningActivity(player, DAILY_SHARES.id)
  if (++todayOf(player).shares > SHARES_A_DAY) throw new Refusal('share_enough_today')
  const dice = freshDice()
  // The + 1 makes the upper bound reachable: a draw below 7 adds 0 to 6 to the 2, giving 2 to 8
  // gold.
  const gold = dice.chance(TOP_CHANCE) ? TOP_GOLD : LEAST_GOLD + dice.below(USUAL_GOLD - LEAST_GOLD + 1)
  addToHeaps(player, { gold, boxes: Number(dice.chance(BOX_CHANCE)) })
}

export const dailyShareAnswers = {
  EVERYDAYREWARD_GET_DATA: ({ player }) => countsOf(player),

  EVERYDAYREWARD_GET_REWARD({ player, params: { type } }) {
    const heap = type === 1 ? 'boxes' : 'gold'
    // The amount is read before the heap is emptied, since the reward is built from it afterwards.
    // Any type other than 1 claims gold.
    const amount = heapsOf(player)[heap]
    if (amount === 0) throw new Refusal('activity_taken')
    addToHeaps(player, { [heap]: -amount })
    return give(player, rewardOfPrize(heap === 'boxes' ? { items: [[BOX_ITEM, amount]] } : { gold: amount }))
  },
} satisfies Answers
