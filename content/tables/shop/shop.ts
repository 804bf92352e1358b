import { int, key } from '../columns'
import { heroSkinItem, ITEM, researchItem, SIZES } from '../goods/ids'
import { LOOK_ITEM, LOOK_SHOP } from '../looks/offers'
import { GROUPS } from '../science/groups'
import { type RowSource, table } from '../Table'
import { PACKS, PRICE } from './prices'

const columns = {
  id: int,
  item_id: key('item'),
  /** 1 an item for gold, 2 and 3 a coin pack, 4 experience for coins. */
  type: int,
  price_shop: int,
  is_open: int,
  /** Purchases a day; −1 is no limit, 0 never. */
  buy_limit: int,
  /** 999 is sold from popups alone. */
  tab: int,
  order: int,
} as const

type Good = RowSource<typeof columns>

const NO_LIMIT = -1
const HIDDEN = 999

const item = (id: number, item_id: number, more: Good = {}): Good => ({
  id,
  item_id,
  type: 1,
  price_shop: PRICE[item_id],
  is_open: 1,
  buy_limit: NO_LIMIT,
  tab: 1,
  order: 10 * id,
  ...more,
})

/** Sold where they are missing, not in the shop. */
const behindPopups = [
  ITEM.recruitSuper,
  ITEM.recruitSkill,
  ITEM.recruitElite,
  ITEM.hospitalQueue,
  ITEM.warehouseSlot,
  ITEM.enhancementBox,
  ITEM.rose,
  ITEM.allianceMove,
  ITEM.marchSpeedup,
  ITEM.talentReroll,
  ...GROUPS.map(({ group }) => researchItem(group)),
  ...[SIZES.oil, SIZES.metal, SIZES.coal, SIZES.soil].flatMap(first => PACKS.map((_, i) => first + i)),
]

/** One row an item: screens disagree on which of two counts. */
export default table('shop', columns, [
  item(1, SIZES.energy + 1, { buy_limit: 5 }),
  item(2, SIZES.trainingSpeedup),
  item(3, SIZES.trainingSpeedup + 1),
  item(4, SIZES.healingSpeedup),
  item(5, SIZES.healingSpeedup + 1),
  item(6, ITEM.recruit),
  item(7, ITEM.recruitAdvanced),
  item(8, ITEM.treasureBox),
  item(9, ITEM.peaceShield),
  item(10, ITEM.cityMove),
  item(11, ITEM.royalBox, { order: 85 }),
  item(12, heroSkinItem(1010), { buy_limit: 1 }),
  // The coin pack: an hour of income. A bonus raises the limit of this very row.
  { id: 13, type: 2, price_shop: 60, is_open: 1, buy_limit: 5, tab: 1, order: 5 },
  // Experience at the rate of all that coins buy. Later levels take many packs.
  { id: 14, type: 4, is_open: 1, buy_limit: NO_LIMIT, tab: 1, order: 6 },
  ...behindPopups.map((id, i) => item(101 + i, id, { tab: HIDDEN })),
  item(LOOK_SHOP.skin, LOOK_ITEM.skin(1710503), { price_shop: 600, buy_limit: 1, tab: HIDDEN }),
  item(LOOK_SHOP.skinTrial, LOOK_ITEM.trial(1710503), { price_shop: 60, buy_limit: 3, tab: HIDDEN }),
  item(LOOK_SHOP.marchSkin, LOOK_ITEM.marchSkin(2), { price_shop: 300, buy_limit: 1, tab: HIDDEN }),
  item(LOOK_SHOP.headFrame, LOOK_ITEM.headFrame(2), { price_shop: 200, buy_limit: 1, tab: HIDDEN }),
])
