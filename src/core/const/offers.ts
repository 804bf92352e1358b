import type { ValueOf } from './ValueOf'

/** The kind of an offer the server lists; an offer without one is `NONE` and belongs to no group. */
export enum GiftType {
  NONE = -1,
  /** Gold packs. */
  BASE = 0,
  REWARD_GIFT = 1,
  WEEKLY_CARD = 2,
  /** The first purchase. */
  FIRST = 3,
  GROWTH_FUND = 4,
  MONTHLY_CARD = 5,
  AdvanceGift = 6,
  LuxuryGift = 7,
  PREFERENTIAL_GIFT = 8,
  ACTIVITY_GIFT = 9,
  HERO_GIFT = 10,
  HERO_FRAG_GIFT = 12,
  CRYSTAL_GIFT = 13,
  AUTOCOLLECT = 11,
  ADVANCE_MONTH = 14,
  VIP_GIFT = 15,
  LIMIT_GIFT = 16,
  SKINPATCH_GIFT = 17,
  DAILY_BAG = 18,
  GROW_ROAD = 19,
  HERO_SKIN_GIFT = 20,
}

/** From this player level on, the game opens a popup by itself when it starts. */
export const WELCOME_LEVEL = 6

/** The gift shop's tabs. The shop finds a tab's node and its handler by the member's name. */
export enum GiftShopTabType {
  FIRST_GIFT = 0,
  SECOND_GIFT = 1,
  WEEKLY_CARD_GIFT = 2,
  PREFERENTIAL_GIFT = 3,
  GROWTH_FUND_GIFT = 4,
  BASE_GIFT = 5,
  ITEM_SHOP = 6,
  MILITARY_ITEM_SHOP = 7,
  ACTIVITY_GIFT = 8,
  HERO_GIFT = 9,
  CRYSTAL_GIFT = 10,
  SUPPLY_GIFT = 11,
  VIP_SHOP = 12,
  LIMITED_SHOP = 13,
  DAILY_BAG = 14,
  HEROSKIN_GIFT = 15,
}

/** What a rewarded video is watched for. The claim sends it with up to two parameters. */
export const VideoRewardType = {
  Gold: 0,
  /** Charges the auto-collector. */
  ACCharge: 1,
  /** A captured army; parameters: stage id, army id. */
  Captive: 2,
  ArmyReward: 3,
  ScienceItem: 4,
  ObstacleRemove: 5,
  /** Passes a lost chapter battle; parameter: the stage id as text. */
  BattleLosePass: 6,
  /** Parameter: the army id. */
  TreatSoldier: 7,
  /** Diamonds for a new player. */
  NewGetDiamond: 8,
} as const
export type VideoRewardType = ValueOf<typeof VideoRewardType>
