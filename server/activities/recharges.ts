/*
 * Defines the activities that reward payments and counts each payment towards them. `countPayment`
 * turns a price into gold and reports it as the deed `recharge`, which the targets here add up by
 * day or by round. None of them has an `isFor`, so they run for rich players only.
 */
import { PRIZE } from '#/content/tables/activities/prizes'
import { ITEM, SIZES } from '#/content/tables/goods/ids'
import type { Reward } from '#/protocol'
import { GiftType } from '@/core/const/offers'
import type { Player } from '../core/Player'
import { GOLD_PER_CNY, type Offer } from '../offers/parts'
import { give } from '../player/rewards'
import type { Activity } from './Activity'
import { activitiesOf } from './rounds'
import { advance } from './targets'
import { daily, task } from './tasks'

const recharge = (
  id: number,
  showUiType: 'ActivityDailyPurchace' | 'ActivitySevenPurchace' | 'RechargeDouble',
  look: string,
  priority: number,
): Activity => ({
  id,
  showUiType,
  priority,
  look,
  name: `activity_name_${id}`,
  desc: `activity_desc_${id}`,
  record: { recharge: 1 },
})

/**
 * This `record` replaces the one from `recharge` as a whole, which is why `recharge: 1` is
 * repeated.
 */
const DAILY_RECHARGE: Activity = {
  ...recharge(11, 'ActivityDailyPurchace', 'dailyRecharge', 28),
  record: { recharge: 1, type: 5 },
  targets: [
    task('recharge', 60, { gold: 10, items: [[SIZES.energy, 2]] }),
    task('recharge', 300, {
      gold: 50,
      items: [
        [ITEM.recruit, 3],
        [ITEM.exchangeToken, 10],
      ],
    }),
    task('recharge', 680, {
      gold: 120,
      items: [
        [ITEM.treasureBox, 2],
        [ITEM.exchangeToken, 20],
      ],
    }),
    task('recharge', 1280, { gold: 250, items: [[ITEM.recruitAdvanced, 3]] }, { target_show_limit: '1|300' }),
    task('recharge', 3280, { gold: 700, items: [[ITEM.royalBox, 2]] }, { task_show_limit: '1|680' }),
  ].map(daily),
}

/**
 * The position is the day: the first item belongs to day 1, the last to day 7.
 */
const DAY_GIFTS = [
  SIZES.energy,
  ITEM.recruit,
  ITEM.wheelTicket,
  ITEM.treasureBox,
  ITEM.recruitAdvanced,
  ITEM.recruitSuper,
  ITEM.royalBox,
]

/**
 * Each target counts on its own day only and asks for 60. Day 1 gives 20 gold and one speedup, day
 * 7 gives 80 gold and seven.
 */
const SEVEN_DAYS: Activity = {
  ...recharge(12, 'ActivitySevenPurchace', 'sevenRecharge', 27),
  desc: 'seven_day_002',
  targets: DAY_GIFTS.map((item, i) => ({
    ...task('recharge', 60, {
      gold: 20 + 10 * i,
      items: [
        [item, 2],
        [SIZES.trainingSpeedup + 1, i + 1],
      ],
    }),
    day: i + 1,
  })),
}

/**
 * These targets aren't daily, so payments add up over the 14 days of the round.
 */
const ADD_UP: Activity = {
  ...recharge(66, 'ActivityDailyPurchace', 'addUpCharge', 26),
  days: 14,
  targets: [
    task('recharge', 60, PRIZE.addUp1),
    task('recharge', 300, PRIZE.addUp2),
    task('recharge', 980, PRIZE.addUp3),
    task('recharge', 2000, PRIZE.addUp4),
    task('recharge', 5000, PRIZE.addUp5),
    task('recharge', 9000, {
      gold: 1200,
      items: [
        [ITEM.royalBox, 6],
        [ITEM.recruitSuper, 5],
      ],
    }),
  ],
}

/**
 * Has no targets: its effect is that `countPayment` finds it among the player's running
 * activities.
 */
const DOUBLE: Activity = { ...recharge(13, 'RechargeDouble', 'doubleRecharge', 25), desc: '112113' }

export const RECHARGES = [DAILY_RECHARGE, SEVEN_DAYS, ADD_UP, DOUBLE]

/** Counts a payment by the gold that its price buys, and gives a gold pack's gold once more while recharges are doubled. */
export function countPayment(player: Player, { type, gold, product_id }: Offer): Reward {
  advance(player, 'recharge', GOLD_PER_CNY * product_id)
  // `includes` compares the object itself, so the feature must list this very `DOUBLE` and not a
  // copy.
  const isDoubled = type === GiftType.BASE && activitiesOf(player).includes(DOUBLE)
  // Gives only the second helping of gold; without doubling, the reward is empty.
  return isDoubled ? give(player, { resource: { gold } }) : {}
}
