import { FEATURED_HERO, HEROES } from '../heroes/hero'
import { GROUPS } from '../science/groups'
import { range } from '../Table'
import { type Gift, gift, type Reward } from './gift'
import { commonShard, equipment, heroShard, ITEM, researchItem, SIZES, skillBook, skillFragment } from './ids'

/** Reward rows of what can be opened. Where a box draws one thing, its row lists all that can come. */
export const BOX = {
  treasure: 8001,
  parts: 8002,
  research: 8003,
  /** Exactly ten entries. */
  lottery: 8004,
  smallSkill: 8005,
  goodSkill: 8006,
  royal: 8007,
  /** Three rows. */
  alliance: 8011,
  /** One row for each kind of `extract`, from 8101. */
  recruitment: 8100,
}

interface Outcome {
  name: string
  /** In hundredths of a per cent. */
  chance: number
  /** All equally likely. */
  items: NonNullable<Gift['items']>
}

const parts = (level: number) => range(3, 7, slot => [equipment(slot, level), 1] as const)

/** What can come out of the boxes that tell their chances: the server draws from the same list. */
export const DRAWN: Record<number, Outcome[]> = {
  [ITEM.treasureBox]: [
    // An hour in small pieces: young factories have less work than that.
    { name: 'chance_speedup', chance: 3500, items: [[SIZES.trainingSpeedup, 12]] },
    { name: 'chance_energy', chance: 2500, items: [[SIZES.energy, 1]] },
    { name: 'chance_research', chance: 2000, items: [[researchItem(310000), 1]] },
    { name: 'chance_ticket', chance: 1000, items: [[ITEM.recruit, 1]] },
    { name: `item_name${ITEM.treeCoin}`, chance: 1000, items: [[ITEM.treeCoin, 4]] },
  ],
  [ITEM.enhancementBox]: [
    { name: 'chance_part1', chance: 8000, items: parts(1) },
    { name: 'chance_part2', chance: 1700, items: parts(2) },
    { name: 'chance_part3', chance: 300, items: parts(3) },
  ],
}
const allOf = (box: number) => DRAWN[box]!.flatMap(({ items }) => items)

const heroes = (fits: (hero: (typeof HEROES)[number]) => boolean) => HEROES.filter(fits).map(({ id }) => id)
/** What a recruitment can bring: heroes, their shards, or one of the other items. */
const recruitment = (kind: number, ids: number[], others: Gift['items'] = []) =>
  gift(BOX.recruitment + kind, {
    heroes: ids,
    items: [...ids.map(id => [heroShard(id), 5] as const), ...others],
  })

export const boxRewards: Reward[] = [
  gift(BOX.treasure, { items: allOf(ITEM.treasureBox) }),
  gift(BOX.royal, {
    gold: 20,
    items: [
      [SIZES.trainingSpeedup + 1, 1],
      [SIZES.healingSpeedup + 1, 1],
      [SIZES.energy + 1, 1],
      [ITEM.treeCoin, 4],
      [SIZES.heroExperience + 1, 1],
      [ITEM.recruit, 1],
    ],
  }),
  gift(BOX.parts, { items: allOf(ITEM.enhancementBox) }),
  gift(BOX.research, { items: GROUPS.map(({ group }) => [researchItem(group), 1]) }),
  gift(BOX.lottery, {
    items: [
      [ITEM.recruit, 1],
      [ITEM.recruitAdvanced, 1],
      [SIZES.trainingSpeedup, 2],
      [SIZES.trainingSpeedup + 1, 1],
      [SIZES.healingSpeedup, 2],
      [SIZES.energy, 1],
      [SIZES.energy + 1, 1],
      [SIZES.heroExperience, 2],
      [ITEM.treasureBox, 1],
      [SIZES.gold, 1],
    ],
  }),
  gift(BOX.smallSkill, { items: range(1, 6, skill => [skillFragment(skill), 3]) }),
  gift(BOX.goodSkill, { items: range(1, 6, skill => [skillBook(skill, 1), 1]) }),
  ...range(1, 3, n => gift(BOX.alliance + n - 1, { gold: 5 * n, items: [[SIZES.trainingSpeedup, n]] })),

  recruitment(
    1,
    heroes(({ quality }) => quality <= 3),
    [
      [SIZES.heroExperience, 3],
      [SIZES.heroExperience + 1, 1],
      [commonShard(2), 3],
      [commonShard(3), 2],
    ],
  ),
  recruitment(
    2,
    heroes(({ quality }) => quality >= 3),
    [
      [SIZES.heroExperience + 2, 1],
      [commonShard(3), 8],
      [commonShard(4), 4],
      [commonShard(5), 2],
      [ITEM.talentReroll, 2],
    ],
  ),
  recruitment(
    3,
    [FEATURED_HERO],
    [
      [SIZES.heroExperience + 2, 2],
      [commonShard(5), 3],
    ],
  ),
  gift(BOX.recruitment + 4, {
    items: [
      ...range(1, 6, skill => [skillBook(skill, 1), 1] as const),
      ...range(1, 6, skill => [skillFragment(skill), 5] as const),
    ],
  }),
  ...range(1, 3, type =>
    recruitment(
      4 + type,
      heroes(hero => hero.type === type && hero.quality >= 4),
    ),
  ),
]
