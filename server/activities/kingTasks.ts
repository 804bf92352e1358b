import { PRIZE } from '#/content/tables/activities/prizes'
import { SETTING } from '@/core/const/settings'
import { DAY } from '@/core/const/time'
import type { Answers } from '../core/Feature'
import type { Player } from '../core/Player'
import { Refusal } from '../core/refusals'
import { settingText } from '../core/settings'
import { seconds } from '../core/time'
import { give } from '../player/rewards'
import { type Activity, type Deed, everybody, type Target } from './Activity'
import { rewardOfPrize } from './prizes'
import { roundOf, runningActivity } from './rounds'
import { activityRecord } from './running'
import { claimsOf, tallyOf } from './targets'
import { task } from './tasks'

/** The three type pages of each day page: what they count, and their first goal. Their texts follow this order. */
const DAYS: [Deed, number][][] = [
  [
    ['collectCoins', 3],
    ['mergeBuildings', 2],
    ['login', 1],
  ],
  [
    ['trainUnit', 5],
    ['mergeUnits', 3],
    ['recruit', 1],
  ],
  [
    ['beatMonster', 2],
    ['gather', 500],
    ['invite', 1],
  ],
  [
    ['donate', 5],
    ['speedUp', 3],
    ['healUnits', 3],
  ],
  [
    ['mergeBuildings', 15],
    ['mergeUnits', 25],
    ['beatMonster', 10],
  ],
]
/** The second tasks of the last day give the king's own looks. */
const FINAL_PRIZES = [PRIZE.kingFrame, PRIZE.kingPlate, PRIZE.kingCastle]
/** The `targetType` for which the client offers to share the game. */
const INVITE = 8
/** Days until the chests can be opened. */
const CHEST_TIME = 3
const PAGE_WAITS = settingText(SETTING.kingPageDays).split(',').map(Number)

const targets: Target[] = DAYS.flatMap((pages, day) =>
  pages.flatMap(([deed, times], page) => {
    const record = { showDay: day + 1, page: page + 1, targetType: deed === 'invite' ? INVITE : 0 }
    const prize = day === DAYS.length - 1 ? FINAL_PRIZES[page]! : PRIZE.kingLarge
    return [task(deed, times, PRIZE.kingSmall, record), task(deed, 3 * times, prize, record)]
  }),
)

/** Each claimed task earns a chest. */
const chestsIn = ({ claims, taken }: { claims: number; taken: number }) => claims - taken
const chestsOf = (player: Player) => chestsIn(tallyOf(player, KING_TASKS))

/** Counted by the length of a day, as the client does, also when the clocks change. */
const daysPassed = ({ server }: Player) =>
  Math.floor((seconds() - roundOf(server, KING_TASKS).begintime) / DAY)

export const KING_TASKS: Activity = {
  id: 32,
  showUiType: 'ActivityKingTask',
  priority: 90,
  look: 'kingTask',
  name: 'activitybannerDes_32',
  desc: 'activityDes_32',
  isFor: everybody,
  targets,
  extra: player => ({
    progress: claimsOf(player, KING_TASKS),
    maxProgress: targets.length,
    num: chestsOf(player),
    chestTime: CHEST_TIME,
    rewardId: PRIZE.kingChest,
  }),
  owed: tally => (chestsIn(tally) > 0 ? [rewardOfPrize(PRIZE.kingChest, chestsIn(tally))] : []),
  checkClaim(player, { record }) {
    const wait = (PAGE_WAITS[Number(record!.showDay) - 1] ?? 0) - daysPassed(player)
    if (wait > 0) throw new Refusal('new_king_toast_001', wait)
  },
}

export const kingAnswers = {
  ACTIVITY_KING_BOX_REWARD({ player, params: { aid } }) {
    const activity = runningActivity(player, aid, 'ActivityKingTask')
    const chests = chestsOf(player)
    if (chests === 0 || daysPassed(player) < CHEST_TIME) throw new Refusal('activity_not_reached')
    tallyOf(player, activity).taken += chests
    const reward = give(player, rewardOfPrize(PRIZE.kingChest, chests))
    return { reward, activity: activityRecord(player, activity) }
  },
} satisfies Answers
