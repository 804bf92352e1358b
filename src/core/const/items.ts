/** The column "type" of the table "item"; a row without it is `None`. */
export enum ItemType {
  None = 0,
  /** Opens the research that consumes it. */
  Science = 4,
  Speed = 5,
  /** "para1" is the energy an item gives. */
  Energy = 6,
  Energy2 = 7,
  /** City relocation. */
  QianCheng = 10,
  /** Peace shield. */
  HuDun = 11,
  HospitalSpeedItem = 12,
  /** An extra hospital queue. */
  Hospital = 8,
  Coin = 15,
  Gold = 16,
  /** A chest that opens at once. */
  Box = 17,
  /** "para1" is the building it places. */
  Building = 18,
  /** A chest that opens in the chest panel. */
  TreasureBox = 19,
  /** Has a level, and can be composed once enough are owned. */
  PowerItem = 20,
  Oil = 25,
  Food = 27,
  MarchSpeedUp = 28,
  CastleFace = 29,
  HeroRecruit = 30,
  /** A fragment of one hero, whose id is "para1". */
  HeroPatch = 31,
  /** A fragment that serves every hero of one quality. */
  HeroCommonPatch = 32,
  /** "para1" is the experience it gives. */
  HeroExpItem = 34,
  ExchangeItem = 33,
  /** A crystal to send to a friend. */
  CRYSTAL_BUY = 36,
  /** A crystal from a friend, which pays for offers. */
  CRYSTAL_BESEND = 37,
  HERO_SKILL_FRAGMENT = 46,
  TalentReroll = 47,
  HERO_SKILL = 42,
  HERO_SKILL_CHIP = 44,
  /** Usable only while the switch "refugee" is on. */
  HelpLetter = 48,
  LotteryBox = 49,
  /** "para1" holds a state id and a value: "id|value". */
  BuffItem = 50,
  MarchSkinItem = 2901,
  NamePlateItem = 2902,
  HeadFrameItem = 2903,
  HeroSkinItem = 3101,
  ItemGetMonster = 54,
  SelectArmyItem = 56,
}

/** Rows of the table "item" that the game's code names. `ITEM` in the tables has these and those that only they name. */
export const KnownItem = {
  cityMove: 200003,
  rose: 800002,
  wheelTicket: 930001,
  enhancementBox: 1700011,
  treasureBox: 1900001,
  skillChip: 2550001,
  bossDonation: 3200001,
  treeCoin: 3300001,
  cardAmmunition: 4300000,
  growRoadPoint: 5102008,
} as const

/** Rows of the table "item" that activities name. */
export enum ActivityItem {
  refugeeLetter = 1700039,
  scienceBox = 1800001,
}

/** The column "type" of the table "probability"; its column "para" tells the sources of one type apart. */
export enum ProbabilityType {
  /** "para" is the recruit pool: 1 and 2 normal, 5 to 7 elite. */
  HERO = 1,
  Lottery = 2,
  /** "para" is the chest's item id. */
  Item = 3,
  Mine = 4,
}
