/*
 * Numbers a set of named gifts and exports them twice: as reward rows, and as a map from each name
 * to its row's id. Both walk the same object in the same order, so a gift's place in it decides
 * its id.
 */
import { type Gift, gift, type Reward } from '../goods/gift'
import { ITEM, SIZES } from '../goods/ids'
import { LOOK_ITEM } from '../looks/offers'

/**
 * `as const` keeps this a pair; without it the type would widen to `number[]`.
 */
const speedups = (count: number) => [SIZES.trainingSpeedup + 1, count] as const

/** The prizes of activities whose views look them up by id. All others travel with their targets. */
const GIFTS = {
  addUp1: { gold: 20, items: [speedups(3)] },
  addUp2: { gold: 60, items: [[ITEM.recruit, 5]] },
  addUp3: { gold: 150, items: [[ITEM.treasureBox, 3]] },
  addUp4: { gold: 300, items: [[ITEM.recruitAdvanced, 5]] },
  addUp5: {
    gold: 600,
    items: [
      [ITEM.royalBox, 3],
      [ITEM.recruitSuper, 2],
    ],
  },
  welcomeBack: { gold: 100, energy: 50, items: [[ITEM.exchangeToken, 20]] },
  kingSmall: { gold: 5, items: [speedups(1)] },
  kingLarge: {
    gold: 10,
    items: [
      [ITEM.recruit, 1],
      [ITEM.exchangeToken, 2],
    ],
  },
  kingFrame: { gold: 20, items: [[LOOK_ITEM.headFrame(3), 1]] },
  kingPlate: { gold: 20, items: [[LOOK_ITEM.nameplate(3), 1]] },
  kingCastle: { gold: 20, items: [[LOOK_ITEM.skin(1710502), 1]] },
  kingChest: { gold: 10, items: [[SIZES.heroExperience, 1]] },
  festival: {
    gold: 200,
    items: [
      [ITEM.royalBox, 1],
      [ITEM.recruitAdvanced, 2],
    ],
  },
} satisfies Record<string, Gift>

/**
 * `addUp1` is 5401, `welcomeBack` 5406 and `festival`, the thirteenth, 5413. A gift inserted
 * before others raises all ids after it.
 */
const FIRST = 5401

/**
 * Names that look like whole numbers would be listed first, wherever they are written, and shift
 * the rest.
 */
export const activityRewards: Reward[] = Object.values<Gift>(GIFTS).map((gives, i) => gift(FIRST + i, gives))

/** Their rows of "reward". */
export const PRIZE = Object.fromEntries(Object.keys(GIFTS).map((name, i) => [name, FIRST + i])) as Record<
  keyof typeof GIFTS,
  number
>
