import { type Gift, gift, type Reward } from '../goods/gift'
import { heroShard, ITEM, SIZES } from '../goods/ids'

/** Gifts that configuration values name. Where a screen shows one thing, they hold one thing. */
const SIGN_IN: Gift[] = [
  { gold: 20 },
  { units: [10003, 5] },
  { gold: 30 },
  { items: [[ITEM.recruit, 1]] },
  { gold: 40 },
  { items: [[ITEM.treasureBox, 1]] },
  {
    gold: 100,
    items: [
      [heroShard(101), 20],
      [ITEM.treasureBox, 1],
    ],
  },
]
const DAILY_CHESTS: Gift[] = [
  { gold: 5 },
  { gold: 10 },
  { gold: 15 },
  { gold: 20, items: [[ITEM.treasureBox, 1]] },
]
const LETTERS = [1, 1, 2, 3]

/** The last place of each band of a ranking. */
const PLACES = [1, 2, 3, 10, 50]
/** Gold for each band: of a season's rankings, and of a throne war, which comes every two hours. */
const SEASON: Gift[] = [500, 300, 200, 100, 50].map(gold => ({ gold }))
const WAR: Gift[] = [10, 6, 4, 2, 1].map(gold => ({ gold }))

const numbered = (first: number, gifts: Gift[]): Reward[] => gifts.map((gives, i) => gift(first + i, gives))
const bands = (first: number) =>
  PLACES.map((to, i) => `${(PLACES[i - 1] ?? 0) + 1},${to},${first + i}`).join('|')
const ids = (rows: Reward[]) => rows.map(({ id }) => id as number)

const signIn = numbered(3201, SIGN_IN)
const dailyChests = numbered(3001, DAILY_CHESTS)
const refugeeChests = numbered(
  3011,
  DAILY_CHESTS.map((chest, i) => ({
    ...chest,
    items: [...(chest.items ?? []), [ITEM.helpLetter, LETTERS[i]!]],
  })),
)
/** For starting the game from the platform's list of the player's own apps. */
export const APP_LIST_GIFT = gift(3950, { gold: 30 })
/** Two of the best units that a player of its level has: merged, they are his first of the next. */
const newcomer = gift(3301, { units: [10004, 2] })
/** Lucky coins in place of coins, whose number would soon be too long for a slot. */
const wheel = gift(5001, {
  gold: 20,
  energy: 20,
  items: [
    [ITEM.treeCoin, 3],
    [ITEM.recruit, 1],
    [SIZES.trainingSpeedup, 12],
    [ITEM.treasureBox, 1],
    [SIZES.heroExperience, 1],
    [SIZES.healingSpeedup + 1, 1],
    [ITEM.skillChip, 2],
    [ITEM.enhancementBox, 1],
  ],
})
/** In hundredths of a per cent. The other items share theirs. */
export const WHEEL_CHANCES = { gold: 500, energy: 1500, luckyCoins: 4000, items: 4000 }
const allianceBoss = gift(7011, { gold: 20, items: [[ITEM.treasureBox, 1]] })
/** What a ready-made member has left in the alliance's chat. */
export const CHAT_PRESENT = 3391
const chatPresent = gift(CHAT_PRESENT, { gold: 5, items: [[SIZES.trainingSpeedup + 1, 1]] })

export const configRewards: Reward[] = [
  ...signIn,
  ...dailyChests,
  ...refugeeChests,
  newcomer,
  APP_LIST_GIFT,
  chatPresent,
  wheel,
  allianceBoss,
  ...numbered(5011, SEASON),
  ...numbered(7001, WAR),
]

/** What the values hold. */
export const rewards = {
  signIn: ids(signIn),
  dailyChests: ids(dailyChests),
  refugeeChests: ids(refugeeChests),
  newcomer: 3301,
  wheel: 5001,
  allianceBoss: 7011,
  roses: bands(5011),
  throne: bands(7001),
}
