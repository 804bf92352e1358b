import player_level from '#/content/tables/player/player_level'
import dailyTask from '#/content/tables/quests/dailyTask'
import type { Reward } from '#/protocol'
import { GameDefine } from '@/core/const'
import type { Player } from '../core/Player'
import { settingList } from '../core/settings'
import { mailLeftovers } from '../mail/leftovers'
import { progressOf } from '../player/progress'
import { rewardFor } from './pay'
import type { Progress } from './quests'

const { CAN_REWARD } = GameDefine.QuestState

export function dailyReward(player: Player, questId: number): Reward {
  const times = dailyTask.row(questId).reward_multiple
  const { dailyTask_gold, dailyTask_exp } = player_level.row(progressOf(player).level)
  return { resource: { coin: times * dailyTask_gold }, exp: times * dailyTask_exp }
}

/** Mails the rewards of a day that is over. */
export function mailDay(
  player: Player,
  { quests, boxes }: { quests: Map<number, Progress>; boxes: number[] },
): void {
  const done = [...quests].filter(([, { state }]) => state === CAN_REWARD)
  const open = settingList(21005).filter((_, i) => boxes[i] === CAN_REWARD)
  mailLeftovers(player, 'open_daily', [
    ...done.map(([id]) => dailyReward(player, id)),
    ...open.map(id => rewardFor(player, id)),
  ])
}
