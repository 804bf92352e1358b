import { int, key, text } from '../columns'
import { gift, type Reward } from '../goods/gift'
import { ITEM } from '../goods/ids'
import { range, table } from '../Table'

const PLAYERS = 1
const DAMAGE = 2
const ALLIANCES = 3

// Ranges stand last: only places before the first range show a name.
const PLACES = [
  { rank: '1', gold: 300, boxes: 5 },
  { rank: '2', gold: 200, boxes: 4 },
  { rank: '3', gold: 150, boxes: 3 },
  { rank: '4-10', gold: 100, boxes: 2 },
  { rank: '11-50', gold: 50, boxes: 1 },
]

const steps = [
  ...PLACES.map(place => ({ type: PLAYERS, harm: 0, ...place })),
  // The most damage comes first, and gets the gold medal.
  ...range(1, 5, rank => ({
    type: DAMAGE,
    harm: 1000 * 20 ** (5 - rank),
    rank: String(rank),
    gold: 10 * (6 - rank),
    boxes: 1,
  })),
  ...PLACES.map(place => ({ type: ALLIANCES, harm: 0, ...place, gold: place.gold / 2 })),
].map((step, i) => ({ id: i + 1, reward: 7101 + i, ...step }))

export const bossPlaceRewards: Reward[] = steps.map(({ reward, gold, boxes }) =>
  gift(reward, { gold, items: [[ITEM.treasureBox, boxes]] }),
)

/** What the world boss pays: for places, for damage dealt, and for the alliance's place. */
export default table(
  'boss_reward',
  { id: int, type: int, rank: text, reward: key('reward'), harm: int },
  steps.map(({ gold, boxes, ...row }) => row),
)
