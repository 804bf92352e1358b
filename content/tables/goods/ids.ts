import { KnownItem } from '@/core/const/items'

/** Items that several tables or the game server name. */
export const ITEM = {
  ...KnownItem,
  allianceMove: 200004,
  peaceShield: 110001,
  marchSpeedup: 280001,
  helpLetter: 1700039,
  scienceBox: 1800001,
  royalBox: 1900002,
  hospitalQueue: 2100001,
  warehouseSlot: 2300001,
  exchangeToken: 740001,
  crystalBought: 750001,
  crystalReceived: 750002,
  /** To 750014: the four kinds of ore. */
  ore: 750011,
  talentReroll: 760001,
  monsterLure: 770001,
  lineChooser: 780001,
  powerTonic: 790001,
  houseKit: 820001,
  lotteryBox: 830001,
  smallSkillBox: 840001,
  goodSkillBox: 840002,

  /** Recruitment tickets. */
  recruit: 700001,
  recruitAdvanced: 700002,
  recruitSuper: 700003,
  recruitSkill: 700004,
  recruitElite: 700005,
} as const

/** The first of three sizes; the others follow it. */
export const SIZES = {
  trainingSpeedup: 510001,
  healingSpeedup: 510011,
  energy: 600001,
  coins: 150001,
  gold: 160001,
  oil: 250001,
  metal: 250011,
  coal: 250021,
  soil: 270001,
  heroExperience: 730001,
} as const

/** One of nine. */
export const puzzlePiece = (n: number) => 4310000 + n
/** One of four. */
export const festivalFragment = (n: number) => 4320000 + n
export const heroShard = (hero: number) => 710000 + hero
/** Fits every hero of this quality. */
export const commonShard = (quality: number) => 720000 + quality
export const heroSkinItem = (skin: number) => 3100000 + skin
export const skillBook = (skill: number, level: number) => 420000 + 100 * skill + level
export const skillFragment = (skill: number) => 460000 + skill
/** What a research group asks for. */
export const researchItem = (group: number) => group + 1
export const equipment = (slot: number, level: number) => 2000000 + 1000 * slot + level
