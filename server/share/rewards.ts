/*
 * Pays out what sharing brings: the welcome gift, a repaired tank, coin boxes, and a count of
 * shares by point. The one-off gifts are guarded by lasting state, the welcome record and the
 * island's obstacles, while boxes and shares are counted together in one daily slice. Each answer
 * throws as soon as a check fails.
 */
import { BOX, SHARE_POINTS } from '#/content/sharePoints'
import init_obstacle from '#/content/tables/island/init_obstacle'
import type { Reward } from '#/protocol'
import { GameDefine } from '@/core/const'
import { dailySlice } from '../core/dailySlice'
import type { Answers } from '../core/Feature'
import type { Player } from '../core/Player'
import { CHANGED, must, Refusal } from '../core/refusals'
import { coinsIn } from '../home/income'
import { islandOf } from '../home/islands'
import { BROKEN_UNIT } from '../home/obstacles'
import { pay } from '../player/purse'
import { give } from '../player/rewards'
import { rewardDailyShare } from './activities/dailyShares'
import { welcomeOf } from './links'

const { WELCOME_REWARD } = GameDefine

const REPAIRED_TANK = 10008
const BOXES_A_DAY = 3
/** What the reward box holds, in seconds of the player's income. */
const BOX_INCOME = 600
/** How many shares a day count at each point. */
const SHARES_A_DAY = 10
const ENOUGH_FOR_TODAY = 'share_enough_today'

/** The reward boxes that the player has opened today, and his shares by point. */
const sharesOf = dailySlice(() => ({ boxes: 0, byPoint: {} as Record<string, number> }))

const units = (...ids: number[]): Reward => ({ armys: ids.map(itemId => ({ itemId, itemCount: 1 })) })

/**
 * The friend's route and the gold route share `isTaken`, so whichever comes first closes the
 * other.
 */
function welcome(player: Player): Reward {
  const state = welcomeOf(player)
  must(!state.isTaken, CHANGED)
  state.isTaken = true
  player.push('WELCOME_REWARD_STATE', { isGetMunitions: 1 })
  return give(player, units(...WELCOME_REWARD.units))
}

/**
 * Clearing the obstacle is what keeps a second call from being paid for the same tank; with none
 * left the request is refused.
 */
function repairTank(player: Player): Reward {
  const island = islandOf(player)
  const tank = [...island.obstacles.values()].find(
    one => init_obstacle.row(one.id).type === BROKEN_UNIT && island.isOpen(one),
  )
  must(tank, CHANGED)
  island.clear(tank)
  return give(player, units(REPAIRED_TANK))
}

export const rewardAnswers = {
  /** Only the repair may do without a friend: it takes a video, which no server can check. */
  GetShareBoxReward({ player, params: { id, uid } }) {
    if (id === BOX.repair) return repairTank(player)
    must(id === BOX.welcome && welcomeOf(player).friend?.uid === uid)
    return welcome(player)
  },

  GoldGetWelcomeReward({ player }) {
    const reward = welcome(player)
    pay(player, { gold: WELCOME_REWARD.price })
    return reward
  },

  ShareRewardBoxReceive({ player }) {
    // Counts first and compares after: the third box makes the count 3 and passes, the fourth
    // makes it 4 and is refused.
    if (++sharesOf(player).boxes > BOXES_A_DAY) throw new Refusal(ENOUGH_FOR_TODAY)
    return { reward: give(player, { resource: { coin: coinsIn(player, BOX_INCOME) } }) }
  },

  GET_SHARE_TIMES: ({ player }) => sharesOf(player).byPoint,

  SET_SHARE_TIMES({ player, params: { configId } }) {
    // Without this check a client could fill `byPoint` with keys of its own.
    must(SHARE_POINTS.some(({ id }) => id === configId))
    const { byPoint } = sharesOf(player)
    byPoint[configId] = (byPoint[configId] ?? 0) + 1
    if (byPoint[configId] > SHARES_A_DAY) throw new Refusal(ENOUGH_FOR_TODAY)
    // Comes after the limit, so shares past the tenth don't reach the daily activity.
    if (configId === GameDefine.LumSharePoint.SP_ActivityEveryReward) rewardDailyShare(player)
    return {}
  },
} satisfies Answers
