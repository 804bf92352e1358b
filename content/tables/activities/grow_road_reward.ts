import { int, key } from '../columns'
import { gift, type Reward } from '../goods/gift'
import { ITEM } from '../goods/ids'
import { table } from '../Table'

// Tasks score in tens and stages open at fives: the red point shows only above a stage's score, the claim
// button at it, so the two must never meet.
const SCORES = [5, 25, 55, 95, 145, 195, 245, 295, 345, 395]

const free = (stage: number) => 5300 + stage
const withPass = (stage: number) => 5350 + stage

export const growRoadRewards: Reward[] = SCORES.flatMap((_, stage) => [
  gift(free(stage), { gold: 20 }),
  gift(withPass(stage), { gold: 10, items: [[ITEM.treasureBox, 1]] }),
])

export default table(
  'grow_road_reward',
  { id: int, score: int, normal_reward: key('reward'), super_reward: key('reward') },
  SCORES.map((score, stage) => ({
    id: stage + 1,
    score,
    normal_reward: free(stage),
    super_reward: withPass(stage),
  })),
)
