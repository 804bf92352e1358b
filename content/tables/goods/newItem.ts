import { ItemType } from '@/core/const/items'
import { int, key, picture, text, words } from '../columns'
import type { RowSource } from '../Table'

export const ITEM_COLUMNS = {
  id: int,
  name: words,
  desc: words,
  icon: picture(),
  /** The small caption on the cell, "5 min". */
  icon_text: words,
  quality: int,
  /** What it does: the kinds stand in `KIND`. */
  type: int,
  level: int,
  group: int,
  /** 0 can't be used from the bag, 1 as many as wanted, 2 one at a time. */
  bag_use: int,
  para1: text,
  para2: text,
  /** The monsters that drop it. */
  obtain_id: key('monster_group'),
} as const

export type Item = RowSource<typeof ITEM_COLUMNS>

/** The column "type", with the client's name for each kind. */
export const KIND = {
  plain: ItemType.None,
  research: ItemType.Science,
  trainingSpeedup: ItemType.Speed,
  energy: ItemType.Energy,
  hospitalQueue: ItemType.Hospital,
  cityMove: ItemType.QianCheng,
  peaceShield: ItemType.HuDun,
  healingSpeedup: ItemType.HospitalSpeedItem,
  coins: ItemType.Coin,
  gold: ItemType.Gold,
  box: ItemType.Box,
  building: ItemType.Building,
  treasureBox: ItemType.TreasureBox,
  equipment: ItemType.PowerItem,
  resource: ItemType.Oil,
  soil: ItemType.Food,
  marchSpeedup: ItemType.MarchSpeedUp,
  castleSkin: ItemType.CastleFace,
  recruitTicket: ItemType.HeroRecruit,
  heroShard: ItemType.HeroPatch,
  commonShard: ItemType.HeroCommonPatch,
  exchangeToken: ItemType.ExchangeItem,
  heroExperience: ItemType.HeroExpItem,
  crystalBought: ItemType.CRYSTAL_BUY,
  crystalReceived: ItemType.CRYSTAL_BESEND,
  ore: 39,
  skillBook: ItemType.HERO_SKILL,
  skillChip: ItemType.HERO_SKILL_CHIP,
  specialTicket: 45,
  skillFragment: ItemType.HERO_SKILL_FRAGMENT,
  talentReroll: ItemType.TalentReroll,
  helpLetter: ItemType.HelpLetter,
  lotteryBox: ItemType.LotteryBox,
  buff: ItemType.BuffItem,
  monsterLure: ItemType.ItemGetMonster,
  lineChooser: ItemType.SelectArmyItem,
  marchSkin: ItemType.MarchSkinItem,
  nameplate: ItemType.NamePlateItem,
  headFrame: ItemType.HeadFrameItem,
  heroSkin: ItemType.HeroSkinItem,
} as const

/** An item with texts and a picture of its own; `more` replaces what it shares with others. */
export const newItem = (id: number, type: number, icon: string, quality: number, more: Item = {}): Item => ({
  id,
  name: `item_name${id}`,
  desc: `item_desc${id}`,
  icon: `image/item/${icon}`,
  quality,
  type,
  level: 1,
  group: id,
  obtain_id: 1,
  ...more,
})
