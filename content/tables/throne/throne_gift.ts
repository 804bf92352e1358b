import { int, key } from '../columns'
import { gift, type Reward } from '../goods/gift'
import { type Item, KIND, newItem } from '../goods/newItem'
import { table } from '../Table'

const GIFTS = [
  { id: 1, copies: 5, gold: 10 },
  { id: 2, copies: 10, gold: 6 },
  { id: 3, copies: 20, gold: 4 },
]
const itemOf = (id: number) => 850000 + id
const rewardOf = (id: number) => 7200 + id

export const throneItems: Item[] = GIFTS.map(({ id }) =>
  newItem(itemOf(id), KIND.box, `throne_gift_${id}`, 6 - id, {
    desc: 'item_desc_throne_gift',
    bag_use: 1,
    para1: String(rewardOf(id)),
  }),
)
/** What comes with the king's gift to each newcomer, once a day, beside a land unit of his own level. */
export const KINGS_GIFT = rewardOf(0)
/** From this player level on, units of his own level lie beyond his research, and one would outdo his whole army. */
export const TOO_GREAT_FOR_GIFT = 11
export const throneRewards: Reward[] = [
  gift(KINGS_GIFT, { gold: 5 }),
  ...GIFTS.map(({ id, gold }) => gift(rewardOf(id), { gold })),
]

/** What the king hands out in a reign. */
export default table(
  'throne_gift',
  { id: int, item: key('item'), item_num: int },
  GIFTS.map(({ id, copies }) => ({ id, item: itemOf(id), item_num: copies })),
)
