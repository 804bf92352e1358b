/*
 * Builds the VIP shop from one list, in which a good's position is also the VIP level that it
 * needs. The price is the item's usual one in `PRICE`, cut to the given tenths and rounded to
 * whole gold.
 */
import { int, key } from '../columns'
import { ITEM, SIZES } from '../goods/ids'
import { table } from '../Table'
import { PRICE } from './prices'

/**
 * Order matters: a good put in the middle raises the level and the id of those after it. Each item
 * needs an entry in `PRICE`, or its price becomes NaN. The first good costs 60 gold, and at 8
 * tenths 48.
 */
const GOODS = [
  { item_id: SIZES.trainingSpeedup + 1, off: 8, buy_limit: 10 },
  { item_id: SIZES.energy + 1, off: 8, buy_limit: 5 },
  { item_id: ITEM.recruit, off: 7, buy_limit: 10 },
  { item_id: SIZES.heroExperience + 1, off: 7, buy_limit: 10 },
  { item_id: ITEM.treasureBox, off: 6, buy_limit: 5 },
  { item_id: ITEM.recruitAdvanced, off: 6, buy_limit: 5 },
  { item_id: SIZES.trainingSpeedup + 2, off: 5, buy_limit: 5 },
  { item_id: ITEM.recruitSkill, off: 5, buy_limit: 5 },
  { item_id: ITEM.peaceShield, off: 5, buy_limit: 2 },
  { item_id: ITEM.cityMove, off: 5, buy_limit: 2 },
  { item_id: ITEM.royalBox, off: 5, buy_limit: 3 },
  { item_id: ITEM.recruitElite, off: 4, buy_limit: 3 },
]

/** One offer for each VIP level from 0. Its ids must stay apart from those of `shop`. */
export default table(
  'vip_shop',
  {
    id: int,
    item_id: key('item'),
    is_open: int,
    need_vip_level: int,
    price_shop: int,
    /** Tenths still to pay, already in the price. */
    off: int,
    buy_limit: int,
    type: int,
  },
  GOODS.map((good, level) => ({
    id: 1001 + level,
    is_open: 1,
    need_vip_level: level,
    price_shop: Math.round((PRICE[good.item_id]! * good.off) / 10),
    type: 1,
    ...good,
  })),
)
