import type { Reward as GiftRow } from '#/content/tables/goods/gift'

export interface ItemAmount {
  /** The row of its table. */
  itemId: number
  itemCount: number
}

/** What a player was given, as the server tells it. What is missing was not given. */
export interface Reward {
  resource?: {
    coin?: number
    gold?: number
    wood?: number
    oil?: number
    oila?: number
    metal?: number
    soil?: number
    coal?: number
    honor?: number
  }
  energy?: number
  exp?: number
  items?: ItemAmount[]
  /** Units and buildings to be placed, out of the bag. */
  armys?: ItemAmount[]
  build?: ItemAmount[]
}

/** A row of the table "reward", or one of the server's own making. What is missing is 0 or empty. */
export type RewardRow = GiftRow
