/*
 * Pays for watched videos and holds them to daily limits. `VIDEO_GET_GOLD` pays gold by the number
 * of videos watched so far, while `VideoRewardGet` looks the reward up by type in `REWARDS`. Both
 * advance the same `watched` count, so a captive or a healing uses up one of the day's videos too.
 */
import army from '#/content/tables/army/army'
import { areaWars } from '#/content/tables/world/areaWars'
import type { LoginReply } from '#/protocol'
import type { VideoReward } from '#/protocol/share'
import { GameDefine } from '@/core/const'
import { SETTING } from '@/core/const/settings'
import { ADDED_VIDEOS } from '@/core/const/shares'
import { ArmyState } from '@/data/home'
import { dailySlice } from '../core/dailySlice'
import { did } from '../core/deeds'
import type { Answers } from '../core/Feature'
import { type Player, slice } from '../core/Player'
import { CHANGED, must, Refusal } from '../core/refusals'
import { setting, settingList } from '../core/settings'
import { prolong } from '../home/harvest'
import { islandOf } from '../home/islands'
import { unitOf } from '../home/things'
import { mend } from '../hospital/wards'
import { give } from '../player/rewards'

const { ACCharge, Captive, Gold, NewGetDiamond, TreatSoldier } = GameDefine.VideoRewardType

/** What each video of a day brings. */
const GOLD = settingList(SETTING.videoGold)
const VIDEOS_A_DAY = setting(SETTING.videosADay)
const HEALINGS_A_DAY = setting(SETTING.healingVideosADay)
const ENOUGH_FOR_TODAY = 'video_enough_today'

/**
 * `watched` stops at the daily limit, `added` goes on from there for `VIDEO_GET_GOLD`, and
 * `healings` has a limit of its own.
 */
const videosOf = dailySlice(() => ({ watched: 0, added: 0, healings: 0 }))

/** The fights for an area, by their number, from which the player has taken a captive. */
const captivesOf = slice(() => new Set<number>())

export const videoCounts = (player: Player): Pick<LoginReply, 'goldVideoCount' | 'goldVideoTimeCount'> => ({
  goldVideoCount: videosOf(player).watched,
  goldVideoTimeCount: videosOf(player).added,
})

type Rewarder = (player: Player, params: { param1: string; param2: string }) => VideoReward

function giveGold(player: Player): VideoReward {
  // `watched` doesn't include the video being paid for, so the first one reads entry 0. Past the
  // end the last entry repeats: with 5 entries and 7 watched, index 4 is read. An empty list pays
  // 0.
  const gold = GOLD[Math.min(videosOf(player).watched, GOLD.length - 1)] ?? 0
  return { resource: give(player, { resource: { gold } }).resource }
}

/** One of the enemies of a won area's last stage, or the land unit of his level; once for each area. */
const giveCaptive: Rewarder = (player, { param1: pveId, param2: armyId }) => {
  const { unlocks, wars } = islandOf(player)
  // Drops the last two digits: 1203 gives area 12, found at index 11. Text that is no number gives
  // NaN, which fails `isWon`.
  const unlock = Math.floor(Number(pveId) / 100)
  const enemies = areaWars[unlock - 1]?.stages.at(-1)?.enemy_config.split(',') ?? []
  // An area counts as won once it is unlocked and no war for it remains on the island.
  const isWon = unlock <= unlocks && ![...wars.values()].some(war => war.unlock === unlock)
  must(isWon && !captivesOf(player).has(unlock) && army.find(Number(armyId)))
  // The second form puts a 1 in place of the enemy's first digit: for enemy 2034 both 2034 and
  // 1034 are accepted.
  must(enemies.some(id => armyId === id || armyId === `1${id.slice(1)}`))
  captivesOf(player).add(unlock)
  give(player, { armys: [{ itemId: Number(armyId), itemCount: 1 }] })
  return {}
}

/** What a watched video brings, by its `VideoRewardType`. No screen offers the other types. */
const REWARDS: Record<number, Rewarder | undefined> = {
  [Gold]: giveGold,
  [NewGetDiamond]: giveGold,
  [Captive]: giveCaptive,
  [ACCharge](player) {
    if (!prolong(player)) throw new Refusal('video_charge_full')
    return {}
  },
  [TreatSoldier](player, { param1: unitId }) {
    if (++videosOf(player).healings > HEALINGS_A_DAY) throw new Refusal(ENOUGH_FOR_TODAY)
    const unit = unitOf(player, unitId)
    must(unit.state === ArmyState.Injured, CHANGED)
    mend(player, unit)
    did(player, 'healUnits')
    return { treat: true }
  },
}

export const videoAnswers = {
  VIDEO_GET_GOLD({ player, params }) {
    if (params.failed) return {}
    const videos = videosOf(player)
    const reward = giveGold(player)
    if (videos.watched < VIDEOS_A_DAY) videos.watched++
    else if (++videos.added > ADDED_VIDEOS) throw new Refusal(ENOUGH_FOR_TODAY)
    return { ...reward, ...videoCounts(player) }
  },

  VideoRewardGet({ player, params }) {
    const videos = videosOf(player)
    const reward = REWARDS[params.type]
    must(reward)
    if (videos.watched >= VIDEOS_A_DAY) throw new Refusal(ENOUGH_FOR_TODAY)
    // The reward runs before the count goes up: `giveGold` needs the old count, and a refused
    // reward, such as a full charge, leaves `watched` as it was.
    return { ...reward(player, params), goldVideoCount: ++videos.watched }
  },
} satisfies Answers
