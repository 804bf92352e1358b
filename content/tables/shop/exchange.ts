import { type Column, int, key, picture, text, words } from '../columns'
import { type Gift, gift, type Reward } from '../goods/gift'
import { heroShard, ITEM, SIZES, skillBook } from '../goods/ids'
import { type Item, KIND, newItem } from '../goods/newItem'
import { LOOK_ITEM } from '../looks/offers'
import { type RowSource, range, table } from '../Table'
import { CARD, describeCard } from './cards'
import { payableShare, TIERS } from './money'
import { vipOffer } from './vip'

/** Text ids, an item id and "-1" for none, in one text. */
const packed: Column<string> = {
  wire: 'string',
  words: true,
  ids: cell => cell.split('|').filter(part => /^[a-z]/i.test(part)),
}

const columns = {
  id: int,
  type: int,
  name: words,
  desc: packed,
  /** The hero whose skill a hero offer shows. */
  desc2: text,
  reward: key('reward'),
  /** The price tier handed to the payment. */
  product_id: int,
  /** Rows of prices, which the server sends; each is named by its amount in CNY. */
  foreign_price_id: text,
  /** The crossed-out price; 0 is none. */
  price: int,
  gold: int,
  /** Gold a day of a time card. */
  default_gold: int,
  order: int,
  /** Per cent still to pay of the crossed-out price. */
  off: int,
  icon_big: picture('exchange/'),
  icon_small: picture('UI/ko_common/'),
  alliance_gift: int,
  use_crystal: int,
  crystal: int,
  para1: text,
  para2: text,
  qnPayId: text,
} as const

type Offer = RowSource<typeof columns> & { gives?: Gift }

/** Kinds of offers, as the client's `GiftType` counts. */
const TYPE = {
  gold: 0,
  weeklyCard: 2,
  first: 3,
  fund: 4,
  monthlyCard: 5,
  advance: 6,
  luxury: 7,
  preferential: 8,
  activity: 9,
  hero: 10,
  collector: 11,
  shards: 12,
  crystals: 13,
  advancedCard: 14,
  vip: 15,
  limited: 16,
  skinPatches: 17,
  daily: 18,
  growRoad: 19,
  heroSkin: 20,
}

const NO_ALLIANCE_GIFT = -1

/** Packs that a friend's crystals pay for, too: one for each CNY. */
const FOR_CRYSTALS = [TYPE.luxury, TYPE.preferential, TYPE.activity, TYPE.hero, TYPE.shards, TYPE.daily]

/** An offer at a price in CNY; 1 CNY buys ten gold, and packs hold two to five times that. */
const offer = (id: number, type: number, cny: number, more: Offer = {}): Offer => ({
  id,
  type,
  name: `exchange_name_${type}`,
  product_id: cny,
  foreign_price_id: String(cny),
  order: id,
  off: more.price ? payableShare(cny, more.price) : 100,
  alliance_gift: NO_ALLIANCE_GIFT,
  ...(FOR_CRYSTALS.includes(type) && { use_crystal: 1, crystal: cny }),
  ...more,
})

/** A box whose two contents the pack shows before it is bought. */
const ACTIVITY_BOX = 860001
const ACTIVITY_CONTENTS = [4302, 4303] as const

/** The rewards that `alliance_gift` names: each is a box for every ally. */
const allianceGift = (size: number) => 9100000 + size

/** A pack with a description and a picture of its own. */
const described = (look: string): Offer => ({ desc: `pack_desc_${look}`, icon_big: look })
const named = (look: string): Offer => ({ name: `pack_name_${look}`, ...described(look) })

const offers: Offer[] = [
  ...TIERS.map((cny, i) =>
    offer(i + 1, TYPE.gold, cny, { gold: 10 * cny, icon_small: `gold_pack_${i + 1}` }),
  ),
  offer(CARD.weekly, TYPE.weeklyCard, 30, { gold: 300, default_gold: 100, price: 68 }),

  offer(3001, TYPE.first, 6, { gives: { gold: 60, coin: 5000, items: [[heroShard(102), 20]] } }),
  offer(13001, TYPE.first, 30, { gives: { gold: 300, items: [[heroShard(105), 40]] } }),
  offer(13002, TYPE.first, 68, { gives: { gold: 680, items: [[heroShard(107), 40]] } }),
  // Coins and a unit come with these two, by the player's level and research.
  offer(13003, TYPE.first, 6, { gives: { gold: 60, items: [[ITEM.recruitAdvanced, 1]] } }),
  offer(13004, TYPE.first, 30, {
    gives: { gold: 300, items: [[ITEM.recruitAdvanced, 3]] },
  }),
  offer(190114101, TYPE.first, 30, {
    para1: '1',
    para2: '3',
    gives: {
      gold: 300,
      items: [
        [ITEM.recruitAdvanced, 5],
        [ITEM.treasureBox, 2],
      ],
    },
  }),

  offer(4001, TYPE.fund, 68, { gold: 680 }),
  offer(CARD.retired, TYPE.monthlyCard, 30, {
    desc: describeCard(CARD.retired, '-1', 'card_line_now', 'card_line_gold', 'card_line_march'),
    gold: 300,
    default_gold: 30,
    price: 68,
  }),
  offer(CARD.monthly, TYPE.monthlyCard, 68, {
    desc: describeCard(CARD.monthly, 'card_special', 'card_line_now', 'card_line_gold', 'card_line_march'),
    gold: 680,
    default_gold: 60,
    price: 328,
  }),
  offer(CARD.advanced, TYPE.advancedCard, 128, {
    desc: describeCard(
      CARD.advanced,
      'card_special_advanced',
      'card_line_now',
      'card_line_gold',
      'card_line_speed',
    ),
    gold: 1280,
    default_gold: 120,
  }),

  offer(7001, TYPE.advance, 30, {
    gives: { gold: 300, items: [[SIZES.trainingSpeedup + 1, 5]] },
  }),
  offer(6001, TYPE.luxury, 68, {
    gives: {
      gold: 680,
      items: [
        [ITEM.recruitAdvanced, 5],
        [ITEM.royalBox, 1],
      ],
    },
  }),
  offer(6002, TYPE.luxury, 128, {
    gives: {
      gold: 1280,
      items: [
        [ITEM.recruitAdvanced, 10],
        [ITEM.royalBox, 3],
        [SIZES.trainingSpeedup + 2, 2],
      ],
    },
  }),

  offer(8001, TYPE.preferential, 6, {
    price: 30,
    ...named('starter'),
    alliance_gift: allianceGift(1),
    gives: {
      gold: 60,
      items: [
        [SIZES.energy + 1, 2],
        [SIZES.trainingSpeedup + 1, 2],
      ],
    },
  }),
  offer(8002, TYPE.preferential, 30, {
    price: 68,
    ...named('recruits'),
    alliance_gift: allianceGift(2),
    gives: {
      gold: 300,
      items: [
        [ITEM.recruit, 10],
        [SIZES.heroExperience + 1, 10],
      ],
    },
  }),
  offer(8003, TYPE.preferential, 128, {
    price: 328,
    ...named('treasury'),
    alliance_gift: allianceGift(3),
    gives: {
      gold: 1280,
      items: [
        [LOOK_ITEM.headFrame(4), 1],
        [ITEM.recruitAdvanced, 10],
        [ITEM.treasureBox, 10],
      ],
    },
  }),

  // Packs always show what they save, so each has an old price.
  offer(18001, TYPE.daily, 6, {
    ...named('breakfast'),
    price: 30,
    gives: { gold: 60, items: [[SIZES.energy + 1, 2]] },
  }),
  offer(18002, TYPE.daily, 30, {
    ...named('roll_call'),
    price: 68,
    gives: { gold: 300, items: [[ITEM.recruit, 10]] },
  }),

  ...range(1, 3, n =>
    offer(9000 + n, TYPE.activity, [6, 30, 68][n - 1]!, {
      ...described('event'),
      gives: { items: [[ACTIVITY_BOX, [1, 6, 15][n - 1]!]] },
    }),
  ),

  offer(10001, TYPE.hero, 68, {
    // The name brings his animated bust.
    desc: 'hero_name104|hero_package_desc001|hero_package_desc002',
    desc2: '104',
    gives: { gold: 680, items: [[heroShard(104), 50]] },
  }),
  offer(12001, TYPE.shards, 30, {
    name: 'exchange_name_12001',
    ...described('shards'),
    gives: { gold: 300, items: [[heroShard(104), 20]] },
  }),
  offer(11001, TYPE.collector, 6, { gold: 60 }),
  ...TIERS.map((cny, i) =>
    offer(13101 + i, TYPE.crystals, cny, {
      name: `crystal_pack_name${i + 1}`,
      desc: 'crystal_desc1|crystal_desc2',
      icon_small: `crystal_pack_${i + 1}`,
      gives: { items: [[ITEM.crystalBought, cny]] },
    }),
  ),

  ...range(1, 12, level =>
    offer(vipOffer(level), TYPE.vip, level <= 4 ? 6 : 30, {
      price: level <= 4 ? 30 : 68,
      gives: {
        gold: 60 * level,
        items: [
          [ITEM.recruitAdvanced, level],
          [ITEM.treasureBox, level],
        ],
      },
    }),
  ),
  offer(16001, TYPE.limited, 30, {
    name: 'pack_name_limited',
    price: 128,
    gives: {
      gold: 300,
      energy: 100,
      items: [
        [ITEM.recruitElite, 3],
        [ITEM.treasureBox, 5],
      ],
    },
  }),
  offer(17101, TYPE.skinPatches, 30, {
    ...described('patches'),
    gives: { items: [[LOOK_ITEM.patch(1710501), 30]] },
  }),
  offer(17001, TYPE.growRoad, 68, { gold: 680 }),
  offer(20001, TYPE.heroSkin, 68, {
    ...described('hero_skin'),
    gives: { items: [[3101040, 1]] },
  }),
]

const rewardOf = (index: number) => 4001 + index

export const offerRewards: Reward[] = [
  ...offers.map(({ gives = {} }, i) => gift(rewardOf(i), gives)),
  gift(ACTIVITY_CONTENTS[0], { gold: 100, items: [[ITEM.exchangeToken, 10]] }),
  gift(ACTIVITY_CONTENTS[1], {
    items: [
      [ITEM.treasureBox, 2],
      [skillBook(1, 1), 1],
    ],
  }),
  ...range(1, 3, size => gift(allianceGift(size), { items: [[2000000 + size, 1]] })),
]

export const offerItems: Item[] = [
  newItem(ACTIVITY_BOX, KIND.box, 'gift_1', 4, {
    name: 'item_name_gift',
    desc: 'item_desc_gift',
    bag_use: 1,
    para1: ACTIVITY_CONTENTS.join('|'),
  }),
]

/** What real money buys. The server sends its catalogue from these same rows. */
export default table(
  'exchange',
  columns,
  offers.map(({ gives, ...row }, i) => ({ ...row, reward: rewardOf(i) })),
)
