import rewards from '#/content/tables/goods/reward'
import type { Reward } from '#/protocol'
import type { Player } from '../core/Player'
import { coinsIn } from '../home/income'
import { give, rewardOfRow, sumOfRewards } from '../player/rewards'

/** A step of the column `newReward`, in seconds of income. */
const STEP = 10

/** What a row of "reward" brings, with the coins that follow the player's income. */
export function rewardFor(player: Player, rewardId: number): Reward {
  const row = rewards.row(rewardId)
  const coin = coinsIn(player, STEP * Number(row.newReward.split('|')[1] ?? 0))
  return sumOfRewards([rewardOfRow(row), { resource: { coin } }])
}

export const payOut = (player: Player, rewardId: number): Reward => give(player, rewardFor(player, rewardId))
