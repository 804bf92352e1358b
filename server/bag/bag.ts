import { equipment, heroShard, ITEM, SIZES, skillBook, skillFragment } from '#/content/tables/goods/ids'
import { type PlayerKind, slice } from '../core/Player'

type Amounts = [row: number, amount: number][]

/** A little of everything that can be used. */
const ITEMS: Amounts = [
  [SIZES.trainingSpeedup, 12],
  [SIZES.trainingSpeedup + 1, 5],
  [SIZES.healingSpeedup, 8],
  [SIZES.energy, 6],
  [SIZES.energy + 1, 2],
  [SIZES.coins, 10],
  [SIZES.coins + 1, 3],
  [ITEM.treeCoin, 4],
  [SIZES.gold, 4],
  [SIZES.metal, 5],
  [SIZES.soil, 5],
  [ITEM.peaceShield, 2],
  [ITEM.cityMove, 1],
  [ITEM.marchSpeedup, 5],
  [ITEM.treasureBox, 3],
  [ITEM.royalBox, 1],
  [ITEM.enhancementBox, 2],
  [ITEM.powerTonic, 1],
  [ITEM.houseKit, 2],
  [ITEM.recruit, 3],
  [ITEM.lineChooser, 1],
  [ITEM.helpLetter, 1],
  [ITEM.monsterLure, 1],
  [SIZES.heroExperience, 6],
  [heroShard(101), 4],
  [skillBook(1, 1), 4],
  [skillFragment(2), 12],
  [equipment(3, 1), 4],
  [equipment(4, 2), 2],
  [equipment(6, 1), 3],
  [ITEM.crystalBought, 2],
  [ITEM.ore, 6],
  [ITEM.ore + 1, 3],
  [ITEM.ore + 2, 1],
]
const BUILDINGS: Amounts = [
  [1705, 2],
  [4162, 4],
]
const UNITS: Amounts = [
  [10005, 2],
  [20003, 1],
]

const TIMES: Record<PlayerKind, number> = { new: 0, finished: 1, rich: 50 }

/** The bag opens at its items, though a newcomer's first find is a soldier. */
const FIRST_ITEMS: Amounts = [[SIZES.coins, 1]]

/** What a player has put aside: amounts of items, and of buildings and units to be placed, by their rows. */
export const bagOf = slice(({ kind }) => {
  const filled = (amounts: Amounts) =>
    new Map(kind === 'new' ? [] : amounts.map(([row, amount]) => [row, amount * TIMES[kind]]))
  return {
    items: kind === 'new' ? new Map(FIRST_ITEMS) : filled(ITEMS),
    buildings: filled(BUILDINGS),
    units: filled(UNITS),
  }
})
