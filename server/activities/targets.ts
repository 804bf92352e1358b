import { GameDefine } from '@/core/const'
import type { Player } from '../core/Player'
import { Refusal } from '../core/refusals'
import { mailLeftovers } from '../mail/leftovers'
import type { Activity, Deed } from './Activity'
import { rewardOfPrize } from './prizes'
import { activitiesOf, activitySlice, roundFor } from './rounds'
import { addActivityScore } from './scores'

const { UNFINISHED, FINISHED, REWARDED, OVERDUE } = GameDefine.ActivityTargetState

interface Progress {
  num: number
  isTaken: boolean
  /** The day of the round on which it began. */
  since: number
}

/** `taken` counts what the activity has paid for the claims. */
const standingOf = activitySlice(
  () => ({ progresses: new Map<number, Progress>(), tally: { claims: 0, taken: 0 } }),
  (player, activity, { progresses, tally }) => {
    tally.claims += mailUnclaimed(player, activity, progresses)
    mailLeftovers(player, activity.name, activity.owed?.(tally) ?? [])
  },
)
export const tallyOf = (player: Player, activity: Activity): { claims: number; taken: number } =>
  standingOf(player, activity).tally

/** Returns for how many finished targets the rewards are on their way. */
function mailUnclaimed(player: Player, activity: Activity, progresses: Iterable<[number, Progress]>): number {
  const rewards = [...progresses].flatMap(([tid, { num, isTaken }]) => {
    const { target, prize } = activity.targets![tid - 1]!
    return num >= target && !isTaken ? rewardOfPrize(prize) : []
  })
  mailLeftovers(player, activity.name, rewards)
  return rewards.length
}

function progressOf(player: Player, activity: Activity, tid: number): Progress {
  const { progresses: all, tally } = standingOf(player, activity)
  const { today } = roundFor(player, activity)
  const stale = [...all].filter(([id, { since }]) => activity.targets![id - 1]!.daily && since !== today)
  for (const [id] of stale) all.delete(id)
  tally.claims += mailUnclaimed(player, activity, stale)
  if (!all.has(tid)) all.set(tid, { num: 0, isTaken: false, since: today })
  return all.get(tid)!
}

/** How far the player is with a target, as pushes and replies tell it. */
export function targetState(player: Player, activity: Activity, tid: number) {
  const { target, day = Infinity } = activity.targets![tid - 1]!
  const { num, isTaken } = progressOf(player, activity, tid)
  const unmet = day < roundFor(player, activity).today ? OVERDUE : UNFINISHED
  return { aid: activity.id, tid, num, state: isTaken ? REWARDED : num >= target ? FINISHED : unmet }
}

/** How many targets the player has claimed in this round, or got by mail; a daily one counts on each day. */
export const claimsOf = (player: Player, activity: Activity): number => tallyOf(player, activity).claims

/** The player has done something: the targets and rankings that count it move on. `did` reports the quests' deeds. */
export function advance(player: Player, deed: Deed, times = 1): void {
  for (const activity of activitiesOf(player)) {
    activity.onDeed?.(player, deed)
    if (activity.ranking?.counts === deed) addActivityScore(player, activity, times)
    for (const [i, { counts, target, day }] of (activity.targets ?? []).entries()) {
      if (counts !== deed || (day && day !== roundFor(player, activity).today)) continue
      const progress = progressOf(player, activity, i + 1)
      // Recharge views show the whole sum, so only that grows beyond its goal.
      if (progress.num >= target && deed !== 'recharge') continue
      progress.num += times
      player.push('PUSH_ACTIVITY_STATE', targetState(player, activity, i + 1))
    }
  }
}

/** Marks a finished target as claimed and returns its prize. */
export function takeTarget(player: Player, activity: Activity, tid: number) {
  const target = activity.targets?.[tid - 1]
  const state = target && targetState(player, activity, tid).state
  if (!target || state !== FINISHED)
    throw new Refusal(state === REWARDED ? 'activity_taken' : 'activity_not_reached')
  activity.checkClaim?.(player, target)
  progressOf(player, activity, tid).isTaken = true
  tallyOf(player, activity).claims++
  return target.prize
}
