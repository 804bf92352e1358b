import type { ValueOf } from './ValueOf'

/** What a resource, a reward entry or a price is made of. The server and the data tables use these numbers. */
export const ResourceType = {
  Coin: 1,
  Wood: 2,
  Oil: 3,
  /** The premium currency, shown as diamonds. */
  Gold: 4,
  /** Gathered on the world map and spent on equipment. */
  Oila: 5,
  Metal: 6,
  Soil: 7,
  Coal: 8,
  /** Military merit, "jungong" in server records. */
  Military: 10,
  Energy: 11,
  Exp: 12,
  /** The entry names a row of the table "item". */
  Item: 13,
  Honor: 14,
  /** Fight power gained: only ever a flying number, never stored. */
  Power: 99,
  /** The entry names a row of the table "army". */
  Army: 101,
  /** The entry names a row of the table "building". */
  Building: 1001,
  /** Only the kind of a floating gain label, which then reads "coin_tree_001". */
  sharkMoneyTreeBox: 99999,
} as const
export type ResourceType = ValueOf<typeof ResourceType>

/** The text id of a resource's name. Kinds without an entry show no name. */
export const ResourceNameConst: Readonly<Record<string, string | undefined>> = {
  1: '110116',
  2: '110117',
  3: '110118',
  4: '110119',
  5: '110118',
  6: '110120',
  7: '110121',
  8: '110122',
  10: '110123',
  11: '110124',
  12: '110125',
  14: '110126',
}

/** The player's energy records, one of each type. */
export const EnergyType = {
  /** Spent on world actions, chapter battles and obstacles. */
  Action: 1,
  CITY_DEF: 2,
  BUY_COIN: 3,
  /** Alliance science donations left. */
  ALLIANCE_DONATE_NUM: 4,
  ALLIANCE_BUILDING_DONATE_NUM: 5,
} as const
export type EnergyType = ValueOf<typeof EnergyType>
