/*
 * Spins a prize wheel, once or ten times for a request. One row of the reward table is split into
 * weighted slots, and the counters live in two slices: one for the day's spins, one for the time
 * of the last free spin. A request is counted against the daily limit, then paid for, and then its
 * prizes are drawn and given.
 */
import reward from '#/content/tables/goods/reward'
import { WHEEL_CHANCES } from '#/content/tables/settings/rewards'
import type { Reward } from '#/protocol'
import { KnownItem } from '@/core/const/items'
import { SETTING } from '@/core/const/settings'
import { spend, stockOf } from '../bag/stock'
import { freshDice } from '../core/Dice'
import { dailySlice } from '../core/dailySlice'
import type { Answers } from '../core/Feature'
import { type Player, slice } from '../core/Player'
import { Refusal } from '../core/refusals'
import { settings } from '../core/settings'
import { seconds } from '../core/time'
import { pay } from '../player/purse'
import { give, rewardOfRow } from '../player/rewards'

const TICKET = KnownItem.wheelTicket
const [FREE_EVERY, FREE_A_DAY, MOST_A_DAY, ONE, TEN, PRIZES] = settings(
  SETTING.wheelFreeSpinSeconds,
  SETTING.wheelFreeSpinsADay,
  SETTING.wheelSpinsADay,
  SETTING.wheelSpinPrice,
  SETTING.wheelTenSpinsPrice,
  SETTING.wheelReward,
)

const { resource: { gold: goldPrize } = {}, energy, items: ITEMS = [] } = rewardOfRow(reward.row(PRIZES))
/**
 * The items besides the tree coin share one chance equally. The shares add up only if the row
 * holds the coin exactly once: with five items, each of the other four gets a quarter.
 */
const chanceOf = (itemId: number) =>
  itemId === KnownItem.treeCoin ? WHEEL_CHANCES.luckyCoins : WHEEL_CHANCES.items / (ITEMS.length - 1)
/** Each part of the reward row is one slot. */
const SLOTS: { prize: Reward; chance: number }[] = [
  { prize: { resource: { gold: goldPrize } }, chance: WHEEL_CHANCES.gold },
  { prize: { energy }, chance: WHEEL_CHANCES.energy },
  ...ITEMS.map(item => ({ prize: { items: [item] }, chance: chanceOf(item.itemId) })),
]

const spinsToday = dailySlice(() => ({ dayFreeCount: 0, dayCount: 0 }))
/** In milliseconds. The pause after a free spin may reach into the next day. */
const freeSpinOf = slice(() => ({ lastFreeTime: 0 }))

const countersOf = (player: Player) => ({ ...spinsToday(player), ...freeSpinOf(player) })

export const wheelAnswers = {
  CASINO_QUERY: ({ player }) => countersOf(player),

  CASINO_GET_REWARD({ player, params: { type } }) {
    const [today, free] = [spinsToday(player), freeSpinOf(player)]
    const [spins, gold] = type === 1 ? [1, ONE] : [10, TEN]
    // A refusal restores the slices, so the count may grow before the limit is checked.
    today.dayCount += spins
    if (today.dayCount > MOST_A_DAY) throw new Refusal('activitySpin006')
    const now = 1000 * seconds()
    // A free spin comes first, then tickets, then gold. Tickets pay for the whole request or for
    // none of it: with 9 of them, ten spins cost gold and the tickets stay.
    if (spins === 1 && today.dayFreeCount < FREE_A_DAY && free.lastFreeTime + 1000 * FREE_EVERY <= now) {
      today.dayFreeCount++
      free.lastFreeTime = now
    } else if (stockOf(player, 'items', TICKET) >= spins) spend(player, 'items', TICKET, spins)
    else pay(player, { gold })
    const dice = freshDice()
    const spin = () => give(player, dice.weighted(SLOTS, ({ chance }) => chance).prize)
    return { ...countersOf(player), reward: Array.from({ length: spins }, spin) }
  },
} satisfies Answers
