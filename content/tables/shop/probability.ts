/*
 * Lists the odds of draws as rows that pair two texts, the outcomes' names and their chances, both
 * joined by "|" in the same order. Recruitments and mining are written out here, while the wheel's
 * chances come from the settings and the boxes' from `DRAWN`, so a change there reaches this table
 * by itself. The chances of a draw must add up to 10000.
 */
import { int, text, wordList } from '../columns'
import { DRAWN } from '../goods/boxes'
import { ITEM } from '../goods/ids'
import { WHEEL_CHANCES } from '../settings/rewards'
import { table } from '../Table'

/**
 * Values of `type`. Within a kind `para` tells the draws apart: the recruitment's number or the
 * box's item id, and 0 for the wheel and mining, which have one draw each.
 */
const RECRUITMENT = 1
const WHEEL = 2
const BOX = 3
const MINING = 4

/** Outcomes and their chances in hundredths of a per cent. The server rolls by these very numbers. */
const DRAWS: { type: number; para: number; chances: [name: string, chance: number][] }[] = [
  {
    type: RECRUITMENT,
    para: 1,
    chances: [
      ['chance_items', 7000],
      ['chance_shards', 2500],
      ['chance_hero2', 400],
      ['chance_hero3', 100],
    ],
  },
  {
    type: RECRUITMENT,
    para: 2,
    chances: [
      ['chance_items', 3500],
      ['chance_shards', 4500],
      ['chance_hero3', 1500],
      ['chance_hero4', 400],
      ['chance_hero5', 100],
    ],
  },
  {
    type: RECRUITMENT,
    para: 3,
    chances: [
      ['chance_items', 3000],
      ['chance_shards', 6600],
      ['chance_hero5', 400],
    ],
  },
  {
    type: RECRUITMENT,
    para: 4,
    chances: [
      ['chance_pages', 8000],
      ['chance_books', 2000],
    ],
  },
  ...[5, 6, 7].map(para => ({
    type: RECRUITMENT,
    para,
    chances: [
      ['chance_shards', 8000],
      ['chance_hero4', 1700],
      ['chance_hero5', 300],
    ] as [string, number][],
  })),
  {
    type: WHEEL,
    para: 0,
    chances: [
      [`item_name${ITEM.treeCoin}`, WHEEL_CHANCES.luckyCoins],
      ['110119', WHEEL_CHANCES.gold],
      ['110124', WHEEL_CHANCES.energy],
      ['chance_items', WHEEL_CHANCES.items],
    ],
  },
  ...Object.entries(DRAWN).map(([box, outcomes]) => ({
    type: BOX,
    para: Number(box),
    chances: outcomes.map(({ name, chance }) => [name, chance] as [string, number]),
  })),
  {
    type: MINING,
    para: 0,
    chances: [
      ['chance_ore', 7000],
      ['chance_coal', 2000],
      ['chance_gold', 1000],
    ],
  },
]

/**
 * Ids follow the position in `DRAWS`: the wheel is row 8 and boxes start at 9, so one more box
 * moves mining's id. The first row's `probability` reads "7000|2500|400|100".
 */
export default table(
  'probability',
  {
    id: int,
    type: int,
    /** The kind of draw, or the box. */
    para: int,
    name: wordList('|'),
    probability: text,
  },
  DRAWS.map(({ type, para, chances }, i) => ({
    id: i + 1,
    type,
    para,
    name: chances.map(([name]) => name).join('|'),
    probability: chances.map(([, chance]) => chance).join('|'),
  })),
)
