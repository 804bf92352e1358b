import { int, key, keys, picture, words } from '../columns'
import { type Gift, gift, type Reward } from '../goods/gift'
import { ITEM, SIZES } from '../goods/ids'
import { table } from '../Table'

/** Trades for the tokens of exchange activities; a day's play brings about 20. */
const TRADES: { tokens: number; times: number; gives: Gift }[] = [
  { tokens: 5, times: 10, gives: { items: [[SIZES.energy, 1]] } },
  { tokens: 10, times: 5, gives: { items: [[SIZES.trainingSpeedup + 1, 1]] } },
  { tokens: 20, times: 3, gives: { items: [[ITEM.recruit, 3]] } },
  { tokens: 40, times: 2, gives: { items: [[ITEM.treasureBox, 2]] } },
  { tokens: 80, times: 1, gives: { items: [[ITEM.recruitAdvanced, 2]] } },
]

export const convertRewards: Reward[] = TRADES.map(({ gives }, i) => gift(5101 + i, gives))

/** The key is the id of the activity's target that offers the trade. */
export default table(
  'convert',
  {
    id: int,
    type: int,
    needItem: keys('item', ',', '|'),
    reward: key('reward'),
    times: int,
    name: words,
    desc: words,
    image: picture('UI/ko_texture/'),
  },
  TRADES.map(({ tokens, times }, i) => ({
    id: i + 1,
    needItem: `${ITEM.exchangeToken}|${tokens}`,
    reward: 5101 + i,
    times,
    name: 'convert_name',
    desc: 'convert_desc',
    image: `convert_${i + 1}`,
  })),
)
