import { int, key } from '../columns'
import { ITEM, SIZES } from '../goods/ids'
import { table } from '../Table'
import { PRICE } from './prices'

/** Item, how many of it, and the tenths of the price still to pay. */
const GOODS: readonly (readonly [number, number, number])[] = [
  [SIZES.energy, 5, 6],
  [SIZES.energy + 1, 2, 7],
  // Hours come in small pieces, of which none is lost on the short work of a young island.
  [SIZES.trainingSpeedup, 10, 7],
  [SIZES.trainingSpeedup, 24, 6],
  [SIZES.trainingSpeedup, 96, 5],
  [SIZES.healingSpeedup, 10, 7],
  [SIZES.healingSpeedup, 24, 6],
  [SIZES.heroExperience, 10, 6],
  [SIZES.heroExperience + 1, 3, 6],
  [ITEM.recruit, 3, 7],
  [ITEM.recruitAdvanced, 1, 8],
  [ITEM.recruitSkill, 1, 7],
  [ITEM.treasureBox, 2, 6],
  [ITEM.enhancementBox, 5, 5],
  [ITEM.hospitalQueue, 2, 5],
  [ITEM.wheelTicket, 3, 5],
]

/** The limited shop draws its offers from here. */
export default table(
  'shop_limit',
  {
    id: int,
    item_id: key('item'),
    number: int,
    /** Gold for all of them. */
    price_shop: int,
    cut_off: int,
    is_open: int,
    type: int,
  },
  GOODS.map(([item_id, number, cut_off], i) => ({
    id: i + 1,
    item_id,
    number,
    price_shop: Math.round((PRICE[item_id]! * number * cut_off) / 10),
    cut_off,
    is_open: 1,
    type: 1,
  })),
)
