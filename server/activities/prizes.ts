import { gift } from '#/content/tables/goods/gift'
import rewards from '#/content/tables/goods/reward'
import type { Reward } from '#/protocol'
import { rewardOfRow, sumOfRewards } from '../player/rewards'
import type { Prize } from './Activity'

type Row = ReturnType<typeof rewards.row>

/** The prize as a row of "reward", which records carry as `rewardXml`. */
export const rowOfPrize = (prize: Prize): Row =>
  typeof prize === 'number' ? rewards.row(prize) : (gift(0, prize) as Row)

export const rewardOfPrize = (prize: Prize, times = 1): Reward =>
  sumOfRewards(Array(times).fill(rewardOfRow(rowOfPrize(prize))))
