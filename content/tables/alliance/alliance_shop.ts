import { int, key } from '../columns'
import { ITEM, SIZES } from '../goods/ids'
import { PRICE } from '../shop/prices'
import { table } from '../Table'

const GOODS = [
  { item_id: ITEM.treasureBox, buy_limit: 2 },
  { item_id: SIZES.trainingSpeedup, buy_limit: 10 },
  { item_id: SIZES.trainingSpeedup + 1, buy_limit: 3 },
  { item_id: SIZES.healingSpeedup, buy_limit: 10 },
  { item_id: SIZES.energy, buy_limit: 5 },
  { item_id: ITEM.recruit, buy_limit: 3 },
  { item_id: ITEM.allianceMove, buy_limit: 1 },
  { item_id: ITEM.enhancementBox, buy_limit: 5 },
  { item_id: ITEM.peaceShield, buy_limit: 1 },
  { item_id: ITEM.bossDonation, buy_limit: 10 },
]

/** Goods for honour, at twice their price in gold: a day's twenty donations bring 200. */
export default table(
  'alliance_shop',
  {
    id: int,
    item_id: key('item'),
    price_shop: int,
    /** Units a day. */
    buy_limit: int,
    order: int,
    /** 101 pays with honour. */
    type: int,
    // Spelt so by the client.
    tyep: int,
  },
  GOODS.map((good, i) => ({
    id: i + 1,
    price_shop: 2 * PRICE[good.item_id]!,
    order: i + 1,
    type: 101,
    tyep: 3,
    ...good,
  })),
)
