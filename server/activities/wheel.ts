import rewards from '#/content/tables/goods/reward'
import probability from '#/content/tables/shop/probability'
import type { Reward } from '#/protocol'
import { GameDefine } from '@/core/const'
import { spend, stockOf } from '../bag/stock'
import { freshDice } from '../core/Dice'
import type { Answers } from '../core/Feature'
import { type Player, slice } from '../core/Player'
import { Refusal } from '../core/refusals'
import { settings } from '../core/settings'
import { nextDay, seconds } from '../core/time'
import { pay } from '../player/purse'
import { give, rewardOfRow } from '../player/rewards'

const TICKET = 930001
const [FREE_EVERY, FREE_A_DAY, MOST_A_DAY, ONE, TEN, PRIZES] = settings(
  23116,
  23117,
  23124,
  23119,
  23120,
  23121,
)

/** The published chances: of coins, wood, oil, gold, energy and experience, then of all items together. */
const CHANCES = probability.rows
  .find(({ type }) => type === GameDefine.ProbabilityType.Lottery)!
  .probability.split('|')
  .map(Number)

/** Each part of the reward row is one slot. */
const { resource = {}, energy, exp, items = [] } = rewardOfRow(rewards.row(PRIZES))
const AMOUNTS: Reward[] = [
  ...(['coin', 'wood', 'oil', 'gold'] as const).map(name => ({ resource: { [name]: resource[name] } })),
  { energy },
  { exp },
]
const SLOTS: { prize: Reward; chance: number }[] = [
  ...AMOUNTS.map((prize, i) => ({ prize, chance: CHANCES[i]! })),
  ...items.map(item => ({ prize: { items: [item] }, chance: CHANCES[AMOUNTS.length]! / items.length })),
]

const wheelOf = slice(() => ({ endsAt: 0, counters: { dayFreeCount: 0, dayCount: 0, lastFreeTime: 0 } }))

function countersOf(player: Player) {
  const wheel = wheelOf(player)
  if (seconds() >= wheel.endsAt) Object.assign(wheel.counters, { dayFreeCount: 0, dayCount: 0 })
  wheel.endsAt = nextDay()
  return wheel.counters
}

export const wheelAnswers = {
  CASINO_QUERY: ({ player }) => countersOf(player),

  CASINO_GET_REWARD({ player, params: { type } }) {
    const counters = countersOf(player)
    const [spins, gold] = type === 1 ? [1, ONE] : [10, TEN]
    counters.dayCount += spins
    if (counters.dayCount > MOST_A_DAY) throw new Refusal('activitySpin006')
    const now = 1000 * seconds()
    if (spins === 1 && counters.dayFreeCount < FREE_A_DAY && counters.lastFreeTime + 1000 * FREE_EVERY <= now)
      Object.assign(counters, { dayFreeCount: counters.dayFreeCount + 1, lastFreeTime: now })
    else if (stockOf(player, 'items', TICKET) >= spins) spend(player, 'items', TICKET, spins)
    else pay(player, { gold })
    const dice = freshDice()
    const spin = () => give(player, dice.weighted(SLOTS, ({ chance }) => chance).prize)
    return { ...counters, reward: Array.from({ length: spins }, spin) }
  },
} satisfies Answers
