/*
 * Runs the festival's daily tasks and the big reward for claiming enough of them. Claims are
 * counted over the whole round in the tally, where `taken` records whether the reward is gone. The
 * player either asks for it with SUMMER_ACT_AWARD, or `owed` hands it over as a leftover of the
 * round.
 */
import { PRIZE } from '#/content/tables/activities/prizes'
import { ITEM } from '#/content/tables/goods/ids'
import { PURPOSES } from '#/content/tables/quests/ways'
import type { Answers } from '../core/Feature'
import { Refusal } from '../core/refusals'
import { give } from '../player/rewards'
import type { Activity } from './Activity'
import { rewardOfPrize } from './prizes'
import { runningActivity } from './rounds'
import { pushActivity } from './running'
import { claimsOf, tallyOf } from './targets'
import { daily, task } from './tasks'

/** How many claimed tasks win the big reward. */
const GOAL = 12

/**
 * With four tasks a day, the 12 claims take at least three days.
 */
const TASKS: [deed: keyof typeof PURPOSES, times: number][] = [
  ['beatMonster', 3],
  ['gather', 1000],
  ['recruit', 1],
  ['donate', 3],
]

export const FESTIVAL_TASKS: Activity = {
  id: 67,
  showUiType: 'ActivitySummerDailyPurchace',
  priority: 19,
  look: 'summerTask',
  name: 'activity_name_67',
  desc: 'activity_desc_67',
  record: { festivalEntrance: 1 },
  targets: TASKS.map(([deed, times]) =>
    daily(
      task(deed, times, { gold: 5, items: [[ITEM.exchangeToken, 3]] }, { purpose: PURPOSES[deed], para: 0 }),
    ),
  ),
  // Uses the same two conditions as the request below, so the reward comes by one way or the
  // other, but not twice.
  owed: ({ claims, taken }) => (claims >= GOAL && taken === 0 ? [rewardOfPrize(PRIZE.festival)] : []),
  extra: player => ({
    progress: Math.min(GOAL, claimsOf(player, FESTIVAL_TASKS)),
    maxProgress: GOAL,
    rewardId: PRIZE.festival,
    status: tallyOf(player, FESTIVAL_TASKS).taken,
  }),
}

export const FESTIVAL_BOSS: Activity = {
  id: 68,
  showUiType: 'ActivitySummerBoss',
  priority: 17,
  look: 'summerBoss',
  name: 'activity_name_68',
  desc: 'activity_desc_68',
  record: { festivalEntrance: 1 },
}

export const festivalAnswers = {
  SUMMER_ACT_AWARD({ player, params: { aid } }) {
    // Naming the kind keeps the id of another activity from being used to win this prize.
    const activity = runningActivity(player, aid, 'ActivitySummerDailyPurchace')
    const tally = tallyOf(player, activity)
    if (tally.taken === 1) throw new Refusal('activity_taken')
    if (claimsOf(player, activity) < GOAL) throw new Refusal('activity_not_reached')
    // Has to come before the push, whose `extra` reads `taken` as the status.
    tally.taken = 1
    pushActivity(player, activity)
    return { aid, reward: give(player, rewardOfPrize(PRIZE.festival)) }
  },
} satisfies Answers
