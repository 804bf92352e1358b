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

export const KIND = {
  plain: 0,
  research: 4,
  trainingSpeedup: 5,
  energy: 6,
  hospitalQueue: 8,
  cityMove: 10,
  peaceShield: 11,
  healingSpeedup: 12,
  coins: 15,
  gold: 16,
  box: 17,
  building: 18,
  treasureBox: 19,
  equipment: 20,
  resource: 25,
  soil: 27,
  marchSpeedup: 28,
  castleSkin: 29,
  recruitTicket: 30,
  heroShard: 31,
  commonShard: 32,
  exchangeToken: 33,
  heroExperience: 34,
  crystalBought: 36,
  crystalReceived: 37,
  ore: 39,
  skillBook: 42,
  skillChip: 44,
  specialTicket: 45,
  skillFragment: 46,
  talentReroll: 47,
  helpLetter: 48,
  lotteryBox: 49,
  buff: 50,
  monsterLure: 54,
  lineChooser: 56,
  marchSkin: 2901,
  nameplate: 2902,
  headFrame: 2903,
  heroSkin: 3101,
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
