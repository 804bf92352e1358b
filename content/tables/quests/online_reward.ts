import { int, key } from '../columns'
import { type Gift, gift, type Reward } from '../goods/gift'
import { ITEM, SIZES } from '../goods/ids'
import { table } from '../Table'

/** Seconds after the last claim, and one gift each: the panel shows no more. */
const WAITS: [seconds: number, gives: Gift][] = [
  [60, { coin: 200, income: 6 }],
  [180, { gold: 5 }],
  [300, { energy: 30 }],
  [600, { items: [[SIZES.healingSpeedup, 1]] }],
  [900, { gold: 10 }],
  [1200, { items: [[SIZES.trainingSpeedup, 1]] }],
  [1800, { items: [[ITEM.recruit, 1]] }],
  [2700, { gold: 15 }],
  [3600, { items: [[ITEM.treasureBox, 1]] }],
  [5400, { gold: 20 }],
]

export const onlineRewards: Reward[] = WAITS.map(([, gives], i) => gift(3101 + i, gives))

/** Free gifts for staying. The server starts again with the first each day. */
export default table(
  'online_reward',
  { id: int, time: int, reward: key('reward') },
  WAITS.map(([time], i) => ({ id: i + 1, time, reward: 3101 + i })),
)
