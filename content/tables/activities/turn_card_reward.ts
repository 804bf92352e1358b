import { int, key, text } from '../columns'
import { type Gift, gift, type Reward } from '../goods/gift'
import { ITEM, SIZES } from '../goods/ids'
import { table } from '../Table'

/** Three equal faces, the tier they pay in (0 is the grand prize) and what they pay. */
const LINES: { face: number; tier: number; gives: Gift }[] = [
  { face: 1, tier: 0, gives: { gold: 200, items: [[ITEM.recruitAdvanced, 2]] } },
  { face: 2, tier: 1, gives: { gold: 50, items: [[ITEM.recruitAdvanced, 1]] } },
  {
    face: 3,
    tier: 2,
    gives: {
      items: [
        [ITEM.treasureBox, 1],
        [ITEM.recruit, 1],
      ],
    },
  },
  { face: 4, tier: 2, gives: { items: [[SIZES.energy + 1, 2]] } },
  { face: 5, tier: 3, gives: { items: [[ITEM.recruit, 1]] } },
  { face: 6, tier: 3, gives: { items: [[SIZES.trainingSpeedup, 6]] } },
]

export const cardRewards: Reward[] = LINES.map(({ gives }, i) => gift(5201 + i, gives))

/** The paying lines of the card flip. */
export default table(
  'turn_card_reward',
  { id: int, reward_level: int, combine: text, reward: key('reward') },
  LINES.map(({ face, tier }, i) => ({
    id: i + 1,
    reward_level: tier,
    combine: [face, face, face].join(','),
    reward: 5201 + i,
  })),
)
