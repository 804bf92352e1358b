import { TRADE_IDS } from '#/content/tables/activities/convert'
import { PRIZE } from '#/content/tables/activities/prizes'
import { ITEM } from '#/content/tables/goods/ids'
import type { Answers } from '../core/Feature'
import { Refusal } from '../core/refusals'
import { give } from '../player/rewards'
import type { Activity, Deed } from './Activity'
import { rewardOfPrize } from './prizes'
import { activitySlice, runningActivity } from './rounds'
import { activityRecord } from './running'
import { task } from './tasks'

/** What each page asks for, and how often. */
const PAGES: [Deed, number][][] = [
  [
    ['login', 1],
    ['login', 2],
    ['login', 3],
    ['login', 5],
  ],
  [
    ['collectCoins', 5],
    ['mergeBuildings', 3],
    ['trainUnit', 3],
    ['speedUp', 3],
  ],
  [
    ['trainUnit', 5],
    ['mergeUnits', 5],
    ['recruit', 1],
    ['mergeUnits', 20],
  ],
  [
    ['beatMonster', 1],
    ['beatMonster', 5],
    ['gather', 500],
    ['donate', 5],
  ],
]

const welcomeOf = activitySlice(() => ({ status: 0 }))

export const RECALL_TASKS: Activity = {
  id: 27,
  showUiType: 'ActivityRecallTask',
  priority: 21,
  look: 'recallTask',
  name: 'activity_name_27',
  desc: 'activity_desc_27',
  targets: PAGES.flatMap((tasks, page) =>
    tasks.map(([deed, times], i) =>
      task(deed, times, { items: [[ITEM.exchangeToken, 3 + i]] }, { page: page + 1 }),
    ),
  ),
}

export const RECALL_EXCHANGE: Activity = {
  id: 28,
  showUiType: 'ActivityRecallExchange',
  priority: 20,
  look: 'recallExchange',
  name: 'activity_name_28',
  desc: 'activity_desc_28',
  trades: TRADE_IDS.recall,
  extra: player => ({ rewardId: PRIZE.welcomeBack, ...welcomeOf(player, RECALL_EXCHANGE) }),
}

export const recallAnswers = {
  RECALL_ACT_REWARD({ player, params: { aid } }) {
    const activity = runningActivity(player, aid, 'ActivityRecallExchange')
    const welcome = welcomeOf(player, activity)
    if (welcome.status === 1) throw new Refusal('activity_taken')
    welcome.status = 1
    return {
      reward: give(player, rewardOfPrize(PRIZE.welcomeBack)),
      activity: activityRecord(player, activity),
    }
  },
} satisfies Answers
