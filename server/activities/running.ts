/*
 * Builds the records from which the client draws its activities, and answers the requests to list,
 * claim and rank. `activityRecord` gathers the definition, the times of the round and the player's
 * own progress, and serves both the full list and single pushes. Requests for one activity first
 * pass `runningActivity`, which refuses those that don't run for the player.
 */
import type { ActivityRecord, ActivityTargetRecord } from '#/protocol/activities'
import { GameDefine } from '@/core/const'
import type { Answers } from '../core/Feature'
import type { Player } from '../core/Player'
import { give } from '../player/rewards'
import { rankedPlayer } from '../ranks/rankedPlayer'
import type { Activity } from './Activity'
import { rewardOfPrize, rowOfPrize } from './prizes'
import { activitiesOf, roundFor, runningActivity } from './rounds'
import { activityRanking, activityScore } from './scores'
import { takeTarget, targetState } from './targets'
import { tradeRecord } from './trades'

function targetRecords(player: Player, activity: Activity): ActivityTargetRecord[] {
  // Trades take the place of targets, so an activity with both would show only its trades.
  if (activity.trades) return activity.trades.map(id => tradeRecord(player, activity, id))
  return (activity.targets ?? []).map(({ target, desc, prize, day, record }, i) => {
    // A target's id is its position counted from 1, so reordering the targets changes which one a
    // claim means.
    const { tid: id, num, state } = targetState(player, activity, i + 1)
    const rewardId = typeof prize === 'number' ? prize : undefined
    // `record` is spread last and can override the fields before it.
    return { id, num, state, target, desc, day, rewardId, rewardXml: rowOfPrize(prize), ...record }
  })
}

const { FINISHED } = GameDefine.ActivityTargetState
/** Added to the priority of an activity in which the player can claim something: its tab comes before all others. */
const CLAIMABLE = 1000

/** The activity as the player's client lists it. */
export function activityRecord(player: Player, activity: Activity): ActivityRecord {
  const { id, showUiType, priority, look, name, desc } = activity
  const atarget = activity.ownTargets?.(player) ?? targetRecords(player, activity)
  // Trades don't count as claimable, whatever their state.
  const isClaimable = !activity.trades && atarget.some(({ state }) => state === FINISHED)
  // The activity's own `record` comes last and wins: the merge race replaces `bannerDes`, which
  // would otherwise repeat `desc`.
  return {
    id,
    showUiType,
    priority: isClaimable ? CLAIMABLE + priority : priority,
    name,
    desc,
    icon: look,
    banner: look,
    bannerTittle: name,
    bannerDes: desc,
    ...roundFor(player, activity),
    atarget,
    extra: activity.extra?.(player),
    ...activity.record,
  }
}

/** After a change of the activity's `extra` or `ownTargets`. */
export const pushActivity = (player: Player, activity: Activity): void =>
  player.push('PUSH_ONE_ACTIVITY', activityRecord(player, activity))

export const activityAnswers = {
  GET_ACTIVITY_DATA: ({ player }) => ({
    alist: activitiesOf(player).map(one => activityRecord(player, one)),
  }),

  GET_ACTIVITY_REWARD({ player, params: { aid, tid } }) {
    const activity = runningActivity(player, aid)
    // `takeTarget` runs before `give`, so a refused claim hands out nothing.
    const reward = give(player, rewardOfPrize(takeTarget(player, activity, tid)))
    // The `extra` may count the claims.
    if (activity.extra) pushActivity(player, activity)
    // Reads the state after the claim, so the client sees the target as claimed.
    return { ...targetState(player, activity, tid), reward }
  },

  GET_ACTIVITY_RANK({ player, params, server }) {
    const activity = runningActivity(player, params.aid)
    // An activity with a ranking page of its own bypasses the common scores.
    if (activity.rankPage) return activity.rankPage(player, params.ttype, params)
    const ranking = activityRanking(server, activity)
    return { list: ranking.page(params, (one, score) => ({ ...rankedPlayer(one, score), score })) }
  },

  GET_ACTIVITY_REWARD_RANK({ player, params, server }) {
    const activity = runningActivity(player, params.aid)
    // `rankNum` counts from 0 and is -1 for a player without a place, whereas the bands count from
    // 1.
    return {
      rankNum: activityRanking(server, activity).placeOf(player),
      score: activityScore(player, activity),
      rank: (activity.ranking?.bands ?? []).map(({ from, to, prize }) => ({
        ranklow: from,
        rankHigh: to,
        rewardXml: rowOfPrize(prize),
      })),
    }
  },
} satisfies Answers
