import { TRADE_IDS } from '#/content/tables/activities/convert'
import { PRIZE } from '#/content/tables/activities/prizes'
import { ITEM } from '#/content/tables/goods/ids'
import type { Answers } from '../core/Feature'
import { type Player, slice } from '../core/Player'
import { Refusal } from '../core/refusals'
import { today } from '../core/time'
import { mailLeftovers } from '../mail/leftovers'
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

/** Days without a visit after which a player is welcomed back, and days for which he then takes part. */
const [AWAY, WELCOMED] = [7, 7]
/** The day on which he came back; 0 for a player who has never been away for long. */
const returnOf = slice(() => ({ day: 0 }))

/** Called at the first visit of a day, with the number of days that he has missed before it. */
export function comeBackFrom(player: Player, missed: number): void {
  if (missed >= AWAY) returnOf(player).day = today()
}

/** Whoever comes back takes part for one round, which begins on that day. Rich players always have a round. */
const forReturning: Pick<Activity, 'isFor' | 'firstDay' | 'days'> = {
  days: WELCOMED,
  isFor: player => player.kind === 'rich' || today() < returnOf(player).day + WELCOMED,
  firstDay: player => returnOf(player).day || undefined,
}

const welcomeOf = activitySlice(
  () => ({ status: 0 }),
  (player, activity, { status }) =>
    mailLeftovers(player, activity.name, status === 0 ? [rewardOfPrize(PRIZE.welcomeBack)] : []),
)

export const RECALL_TASKS: Activity = {
  ...forReturning,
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
  ...forReturning,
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
