/*
 * Turns one ordered list of trades into two sets of rows that must agree: the rewards and the
 * "convert" rows that point at them. Both take their ids from a trade's position in the list, and
 * `TRADE_IDS` repeats those positions by hand for each activity. The festival's recipes join the
 * same table at the end, with ids and rewards numbered in their own file. A new trade therefore
 * belongs at the end of the list, as 14 to 16 do for the market; one put in earlier would move
 * every later trade to another id.
 */
import { int, key, keys, picture, words } from '../columns'
import { type Gift, gift, type Reward } from '../goods/gift'
import { ITEM, SIZES } from '../goods/ids'
import { table } from '../Table'
import { FESTIVAL_RECIPES } from './festival'

interface Trade {
  /**
   * The price of one trade, written behind the token's item id: 5 becomes "id|5" in `needItem`.
   */
  tokens: number
  times: number
  gives: Gift
  /** Words and a picture, for the views that present a trade with them. */
  shown?: { name: string; desc: string; image: string }
}

/**
 * The result is spread last into the row, so these keys must be spelt like the columns to replace
 * the default name, text and picture. `forOldFriends(1, 5)` gives "recall_trade1" and "convert_5".
 */
const forOldFriends = (n: number, picture: number) => ({
  name: `recall_trade${n}`,
  desc: 'recall_trade_desc',
  image: `convert_${picture}`,
})

/** The rows that each activity offers. */
export const TRADE_IDS = {
  market: [1, 2, 3, 4, 5, 14, 15, 16],
  recall: [6, 7, 8],
  airDrop: [9, 10, 11, 12, 13],
}

/** Trades for the tokens of exchange activities; a day's play brings about 20. */
const TRADES: Trade[] = [
  { tokens: 5, times: 10, gives: { items: [[SIZES.energy, 1]] } },
  { tokens: 10, times: 5, gives: { items: [[SIZES.trainingSpeedup + 1, 1]] } },
  { tokens: 20, times: 3, gives: { items: [[ITEM.recruit, 3]] } },
  { tokens: 40, times: 2, gives: { items: [[ITEM.treasureBox, 2]] } },
  { tokens: 80, times: 1, gives: { items: [[ITEM.recruitAdvanced, 2]] } },

  {
    tokens: 30,
    times: 1,
    gives: {
      items: [
        [ITEM.recruitAdvanced, 1],
        [ITEM.recruit, 3],
      ],
    },
    shown: forOldFriends(1, 5),
  },
  { tokens: 5, times: 5, gives: { items: [[SIZES.trainingSpeedup + 1, 1]] }, shown: forOldFriends(2, 2) },
  { tokens: 15, times: 3, gives: { items: [[ITEM.treasureBox, 1]] }, shown: forOldFriends(3, 4) },

  { tokens: 5, times: 10, gives: { items: [[ITEM.marchSpeedup, 5]] } },
  { tokens: 10, times: 5, gives: { items: [[SIZES.heroExperience + 1, 1]] } },
  { tokens: 25, times: 2, gives: { items: [[ITEM.peaceShield, 1]] } },
  { tokens: 60, times: 1, gives: { items: [[ITEM.royalBox, 1]] } },
  // The heroes' library sends players here for skill books.
  { tokens: 30, times: 3, gives: { items: [[ITEM.goodSkillBox, 1]] } },

  { tokens: 10, times: 3, gives: { items: [[ITEM.monsterLure, 1]] } },
  { tokens: 15, times: 3, gives: { items: [[ITEM.powerTonic, 1]] } },
  { tokens: 100, times: 1, gives: { items: [[ITEM.lineChooser, 1]] } },
]

/**
 * The same 5101 + i stands in the table below; change both together. The sixth trade has i = 5, so
 * row 6 pays reward 5106. Festival rewards start at 5171, which leaves room for 70 trades.
 */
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
  [
    ...TRADES.map(({ tokens, times, shown }, i) => ({
      id: i + 1,
      needItem: `${ITEM.exchangeToken}|${tokens}`,
      reward: 5101 + i,
      times,
      name: 'convert_name',
      desc: 'convert_desc',
      image: 'convert_1',
      ...shown,
    })),
    ...FESTIVAL_RECIPES,
  ],
)
