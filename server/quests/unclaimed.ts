import player_level from '#/content/tables/player/player_level'
import dailyTask from '#/content/tables/quests/dailyTask'
import type { Reward } from '#/protocol'
import { GameDefine } from '@/core/const'
import { SETTING } from '@/core/const/settings'
import { activitiesOf } from '../activities/rounds'
import { did } from '../core/deeds'
import type { Player } from '../core/Player'
import { setting, settingList } from '../core/settings'
import { at, seconds } from '../core/time'
import { mailLeftovers } from '../mail/leftovers'
import { progressOf } from '../player/progress'
import { rewardFor } from './pay'
import type { Progress } from './quests'

const { UN_FINISHED, CAN_REWARD } = GameDefine.QuestState

const THRESHOLDS = settingList(SETTING.dailyChestQuests)
const USUAL_BOXES = settingList(SETTING.dailyChestRewards)
const REFUGEE_BOXES = settingList(SETTING.refugeeChestRewards)

export interface Day {
  quests: Map<number, Progress>
  /** How many quests the player has claimed. */
  finished: number
  /** How many he has swapped. */
  refreshed: number
  /** The states of the boxes. */
  boxes: [number, number, number, number]
}

export function dailyReward(player: Player, questId: number): Reward {
  const times = dailyTask.row(questId).reward_multiple
  const { dailyTask_gold, dailyTask_exp } = player_level.row(progressOf(player).level)
  return { resource: { coin: times * dailyTask_gold }, exp: times * dailyTask_exp }
}

/** The reward rows of the day's boxes. */
export const boxRewardsFor = (player: Player): number[] =>
  activitiesOf(player).some(one => one.showUiType === 'ActivityRefugee') ? REFUGEE_BOXES : USUAL_BOXES

/** So many quests more are claimed, which may open boxes. */
export function countClaims(day: Day, times: number): void {
  day.finished += times
  for (const [i, state] of day.boxes.entries())
    if (state === UN_FINISHED && day.finished >= THRESHOLDS[i]!) day.boxes[i] = CAN_REWARD
}

/** Mails the rewards of a day that is over. What comes by mail counts as claimed. Beginners couldn't have claimed any. */
export function mailDay(player: Player, day: Day): void {
  if (progressOf(player).level < setting(SETTING.dailyQuestsLevel)) return
  const done = [...day.quests].filter(([, { state }]) => state === CAN_REWARD)
  countClaims(day, done.length)
  // With the mail, since he may be logging in.
  at(seconds() + 1, () => {
    for (const _ of done) did(player, 'claimDaily')
  })
  const open = boxRewardsFor(player).filter((_, i) => day.boxes[i] === CAN_REWARD)
  mailLeftovers(player, 'open_daily', [
    ...done.map(([id]) => dailyReward(player, id)),
    ...open.map(id => rewardFor(player, id)),
  ])
}
