// Rules of the bag and the shops that the game and its server share.

/** How many of one level make one of the next: stored decorations, and skill books. */
export const BOXES_FOR_NEXT = 3
export const BOOKS_FOR_NEXT = 3
export const TOP_BOOK_LEVEL = 10
export const FRAGMENTS_FOR_BOOK = 10

/** Land, sea and air, each with the research that opens it. */
export const ARMY_LINES = [
  { armyType: 101, scienceGroup: 320000 },
  { armyType: 201, scienceGroup: 321000 },
  { armyType: 301, scienceGroup: 322000 },
]

/** The level of the unit that an item gives `bonus` levels above the merge limit. */
export const raisedUnitLevel = (mergeLimit: number, bonus: number): number =>
  Math.min(100, Math.max(6, mergeLimit + bonus))

/** The column "type" of the shops' tables. */
export const GoodType = {
  Item: 1,
  Coins: 2,
  ManyCoins: 3,
  Experience: 4,
  Military: 14,
  Alliance: 101,
} as const

export const isCoinPack = (type: number): boolean => type === GoodType.Coins || type === GoodType.ManyCoins

/** The one row of "shop" whose daily limit buffs raise. */
export const COIN_PACK_ID = 13
/** What the quantity dialog offers of a good without a limit. */
export const MOST_AT_ONCE = 99

const COINS_FOR_EXPERIENCE = 5

export interface Pack {
  /** Coins or experience. */
  amount: number
  /** 0 for a pack that costs gold. */
  coinPrice: number
}

/** What one pack of coins or experience holds; null for other goods. `setting` reads the table "data_config". */
export function sizePack(
  type: number,
  house: { build_coin: number; para: number | string; produce_time: number } | undefined,
  setting: (id: number) => number,
): Pack | null {
  if (isCoinPack(type))
    return { amount: (house?.build_coin ?? 0) * setting(type === GoodType.Coins ? 5020 : 5021), coinPrice: 0 }
  if (type !== GoodType.Experience) return null
  const coinPrice = house ? Math.floor((Number(house.para) * setting(30008)) / house.produce_time) : 0
  return { amount: Math.floor(coinPrice / COINS_FOR_EXPERIENCE), coinPrice }
}

/** The price of the next purchase on a ladder such as "10|20|50". The last step repeats. */
export function ladderPrice(ladder: string, bought: number): number {
  const prices = ladder.split('|')
  return Number(prices[Math.min(bought, prices.length - 1)])
}
