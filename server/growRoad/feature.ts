/*
 * Runs a season of tasks and reward stages: deeds move tasks on, claimed tasks add score, and the
 * score opens stages whose rewards are then claimed. All of it lives in one record per player,
 * which the answers and the season's timer change in place. The first login sets that timer. When
 * it fires, unclaimed rewards are mailed, a new season is laid over the record and the timer is
 * set again. The pass, sold as an offer, opens a second reward at each stage.
 */
import grow_road_reward from '#/content/tables/activities/grow_road_reward'
import grow_road_task from '#/content/tables/activities/grow_road_task'
import type { GrowRoadRecord } from '#/protocol/growRoad'
import { GameDefine } from '@/core/const'
import { GiftType } from '@/core/const/offers'
import { SETTING } from '@/core/const/settings'
import { allianceOf } from '../alliance/Alliance'
import type { Answers, Feature } from '../core/Feature'
import { type Player, slice } from '../core/Player'
import { must, Refusal } from '../core/refusals'
import { setting } from '../core/settings'
import { at } from '../core/time'
import { mailLeftovers } from '../mail/leftovers'
import { tellOffers } from '../offers/sales'
import { progressOf } from '../player/progress'
import { sumOfRewards } from '../player/rewards'
import { payOut, rewardFor } from '../quests/pay'
import { claim, scoredRecord } from '../quests/quests'
import { moveOnRoad, newSeason, roadOf, roadTasksOf } from './road'

function recordOf(player: Player): GrowRoadRecord {
  const { score, free, paid, endsAt } = roadOf(player)
  return { score, normalRewarded: free, superRewarded: paid, nextUpdateZeroTime: endsAt }
}

const tasksOf = (player: Player) => [...roadOf(player).tasks].map(scoredRecord)

/** Pushes the record, and returns it for the reply. */
function tellRoad(player: Player) {
  const data = { growRoad: recordOf(player) }
  player.push('GROW_ROAD_INFO', data)
  return data
}

/** The pass lasts until the season ends; then it is on sale again. */
function tellPass(player: Player, hasPass: boolean) {
  // A player without the pass stops here at the season's end, so neither the flag nor the offers
  // are sent again for nothing.
  if (roadOf(player).hasPass === hasPass) return
  roadOf(player).hasPass = hasPass
  player.push('GROW_ROAD_SUPER_FLAG', { growRoadSuperFlag: Number(hasPass) })
  // The offer's onSale reads hasPass, so its loss changes what is on sale.
  if (!hasPass) tellOffers(player)
}

/** He may have joined before the season began. */
function countAlliance(player: Player) {
  // Sets the progress to 1 instead of adding to it, so repeated logins count the alliance once.
  if (allianceOf(player).alliance) moveOnRoad(player, roadTasksOf('joinAlliance'), () => 1)
}

const watchOf = slice(() => ({ isSet: false }))

function awaitSeasonEnd(player: Player) {
  // login() tests this mark. Without it each login would start another timer, and the season would
  // end several times over.
  watchOf(player).isSet = true
  at(roadOf(player).endsAt, () => {
    // Has to run first: it reads the score, the claimed stages and the pass, which the next two
    // lines wipe.
    mailUnclaimed(player)
    // newSeason() has no hasPass, so the pass survives this line and is ended by tellPass(). The
    // new endsAt must be in place before awaitSeasonEnd() reads it.
    Object.assign(roadOf(player), newSeason())
    tellPass(player, false)
    awaitSeasonEnd(player)
  })
}

/** Tasks that are done but not claimed count as well. Beginners haven't seen the road yet. */
function mailUnclaimed(player: Player) {
  if (progressOf(player).level < setting(SETTING.growRoadLevel)) return
  const road = roadOf(player)
  for (const [id, { state }] of road.tasks)
    if (state === GameDefine.QuestState.CAN_REWARD) road.score += grow_road_task.row(id).score
  mailLeftovers(
    player,
    'grow_003',
    waitingRewards(player).map(({ rewardId }) => rewardFor(player, rewardId)),
  )
}

/** The rewards that the player can claim now. */
function waitingRewards(player: Player) {
  // With a score of 50 and stages at 20, 40 and 60, the first two count: two rewards without the
  // pass, four with it, less those already claimed. Each entry carries the road's own free or paid
  // array as claimed, so claimStages() can add to it directly.
  const { score, free, paid, hasPass } = roadOf(player)
  return grow_road_reward.rows
    .filter(stage => stage.score <= score)
    .flatMap(({ id, normal_reward, super_reward }) => [
      { id, isSuper: false, claimed: free, rewardId: normal_reward },
      ...(hasPass ? [{ id, isSuper: true, claimed: paid, rewardId: super_reward }] : []),
    ])
    .filter(({ id, claimed }) => !claimed.includes(id))
}

function claimStages(player: Player, rewards: ReturnType<typeof waitingRewards>) {
  if (rewards.length === 0) throw new Refusal('grow_nothing_waits')
  // Writes into the road's own arrays, and before tellRoad() below, so that the record sent out
  // includes these stages.
  for (const { id, claimed } of rewards) claimed.push(id)
  return {
    reward: sumOfRewards(rewards.map(({ rewardId }) => payOut(player, rewardId))),
    ...tellRoad(player),
  }
}

const answers = {
  AWARD_GROW_ROAD_TASK({ player, params: { id } }) {
    const road = roadOf(player)
    const growRoadTasks = [scoredRecord([id, claim(road.tasks.get(id))])]
    // Comes after claim(), so no score is added if that throws.
    road.score += grow_road_task.row(id).score
    player.push('GROW_ROAD_UPDATED_TASK_INFO', { growRoadTasks })
    return { growRoadTasks, ...tellRoad(player) }
  },
  AWARD_GROW_ROAD_STAGE({ player, params: { id, isSuper } }) {
    must(grow_road_reward.find(id))
    // Without this check a missing pass would give an empty list and the less helpful
    // 'grow_nothing_waits'.
    if (isSuper && !roadOf(player).hasPass) throw new Refusal('grow_018')
    // The double negation turns a missing or numeric flag into a boolean, which the strict
    // comparison needs.
    const asked = waitingRewards(player).filter(one => one.id === id && one.isSuper === !!isSuper)
    return claimStages(player, asked)
  },
  AWARD_GROW_ROAD_ALL_STAGES: ({ player }) => claimStages(player, waitingRewards(player)),
} satisfies Answers

export default {
  deedDone(player, deed, { times }) {
    // moveOnRoad() caps the sum at the task's target: at 3 of 5, a deed done 4 times gives 5, and
    // the task can be claimed.
    moveOnRoad(player, roadTasksOf(deed), before => before + times)
  },
  login(player, reply) {
    if (!watchOf(player).isSet) awaitSeasonEnd(player)
    // Runs before the reply is filled, so the tasks in it already count the alliance.
    countAlliance(player)
    const growRoadSuperFlag = Number(roadOf(player).hasPass)
    reply.growRoad = recordOf(player)
    reply.growRoadSuperFlag = growRoadSuperFlag
    reply.growRoadTasks = tasksOf(player)
  },
  offers: {
    kinds: {
      [GiftType.GROW_ROAD]: {
        onSale: player => !roadOf(player).hasPass,
        deliver(player) {
          tellPass(player, true)
        },
      },
    },
  },
  answers,
} satisfies Feature
