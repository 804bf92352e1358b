import { int, key, text } from '../columns'
import { gift, type Reward } from '../goods/gift'
import { ITEM } from '../goods/ids'
import { range, table } from '../Table'

const PLAYERS = 1
const DAMAGE = 2
const ALLIANCES = 3

// Ranges stand last: only places before the first range show a name.
const PLACES = [
  { rank: '1', gold: 12, boxes: 1, forAllies: 3 },
  { rank: '2', gold: 9, boxes: 1, forAllies: 2 },
  { rank: '3', gold: 7, boxes: 1, forAllies: 2 },
  { rank: '4-10', gold: 5, boxes: 0, forAllies: 1 },
  { rank: '11-50', gold: 3, boxes: 0, forAllies: 1 },
]

const steps = [
  ...PLACES.map(({ forAllies, ...place }) => ({ type: PLAYERS, harm: 0, ...place })),
  // The most damage comes first, and gets the gold medal.
  ...range(1, 5, rank => ({
    type: DAMAGE,
    harm: 1000 * 20 ** (5 - rank),
    rank: String(rank),
    gold: 6 - rank,
    boxes: 0,
  })),
  ...PLACES.map(({ rank, forAllies }) => ({ type: ALLIANCES, harm: 0, rank, gold: forAllies, boxes: 0 })),
].map((step, i) => ({ id: i + 1, reward: 7101 + i, ...step }))

export const bossPlaceRewards: Reward[] = steps.map(({ reward, gold, boxes }) =>
  gift(reward, { gold, items: boxes ? [[ITEM.treasureBox, boxes]] : [] }),
)

/**
 * What the world boss pays: for places, for damage dealt, and for the alliance's place. It comes every half hour, so the
 * best attack of all brings no more than the first further one costs.
 */
export default table(
  'boss_reward',
  { id: int, type: int, rank: text, reward: key('reward'), harm: int },
  steps.map(({ gold, boxes, ...row }) => row),
)
