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

/** Places of every ranking, and their gold. */
const PLACES = [
  { from: 1, to: 1, gold: 500 },
  { from: 2, to: 2, gold: 300 },
  { from: 3, to: 3, gold: 200 },
  { from: 4, to: 10, gold: 100 },
  { from: 11, to: 50, gold: 50 },
]

const PRIZES: Gift[] = PLACES.map(({ gold }) => ({ gold }))

const numbered = (first: number, gifts: Gift[]): Reward[] => gifts.map((gives, i) => gift(first + i, gives))
const bands = (first: number) => PLACES.map(({ from, to }, i) => `${from},${to},${first + i}`).join('|')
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
const WHEEL_PRIZES = {
  coin: 2000,
  gold: 20,
  energy: 20,
  items: [
    [ITEM.recruit, 1],
    [SIZES.trainingSpeedup + 1, 1],
    [ITEM.treasureBox, 1],
    [SIZES.heroExperience, 1],
    [SIZES.healingSpeedup + 1, 1],
    [ITEM.skillChip, 2],
    [ITEM.treeCoin, 4],
  ],
} satisfies Gift
/** In hundredths of a per cent. The items share theirs. */
export const WHEEL_CHANCES: Record<keyof typeof WHEEL_PRIZES, number> = {
  coin: 3900,
  gold: 500,
  energy: 1500,
  items: 4100,
}
const wheel = gift(5001, { ...WHEEL_PRIZES, income: 60 })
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
  ...numbered(5011, PRIZES),
  ...numbered(7001, PRIZES),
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
