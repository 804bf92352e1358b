/*
 * Answers the clients' requests about daily quests and lets a friend help with one. Requests first
 * pass openDay, which turns away stale ones and players below the level, and then change the
 * player's Day in place. A quest goes from unfinished to waiting for its reward to claimed; claims
 * raise the day's count, which opens the boxes.
 */
import dailyTask from '#/content/tables/quests/dailyTask'
import { GameDefine } from '@/core/const'
import { SETTING } from '@/core/const/settings'
import { did } from '../core/deeds'
import type { Answers } from '../core/Feature'
import type { Player } from '../core/Player'
import { Refusal } from '../core/refusals'
import { settings } from '../core/settings'
import { mustHaveSeen } from '../core/sight'
import { midnightOf, nextDay } from '../core/time'
import { progressOf } from '../player/progress'
import { pay } from '../player/purse'
import { give } from '../player/rewards'
import { payOut } from './pay'
import { begun, claim, dailyQuestsOf, drawDaily, scoredRecord } from './quests'
import { boxRewardsFor, countClaims, type Day, dailyReward } from './unclaimed'

const { UN_FINISHED, CAN_REWARD, FINISHED } = GameDefine.QuestState

const [MOST_A_DAY, FREE_SWAPS, PRICE, OPEN_LEVEL] = settings(
  SETTING.dailyQuestsADay,
  SETTING.freeQuestRefreshesADay,
  SETTING.dailyQuestPrice,
  SETTING.dailyQuestsLevel,
)

/** A new day may deal the same quest again, so a request from before its beginning isn't meant for it. */
function openDay(player: Player): Day {
  mustHaveSeen(midnightOf())
  if (progressOf(player).level < OPEN_LEVEL) throw new Refusal('100090', OPEN_LEVEL)
  return dailyQuestsOf(player)
}

/**
 * Clients number the boxes from 1: the state at index 0 goes out as box1, and a boxId is lowered
 * by 1 before it indexes the array.
 */
const boxesOf = ({ boxes: [box1, box2, box3, box4] }: Day) => ({ box1, box2, box3, box4 })

export function dailyState(player: Player) {
  const day = dailyQuestsOf(player)
  return {
    dailyQuests: [...day.quests].map(scoredRecord),
    dailyQuestFinishCount: day.finished,
    dailyQuestFreeRefreshCount: day.refreshed,
    nextRewardTime: nextDay(),
    ...boxesOf(day),
  }
}

/**
 * An id that isn't in the day's list is refused like a quest that is already done.
 */
function unfinished(day: Day, id: number) {
  const progress = day.quests.get(id)
  if (progress?.state !== UN_FINISHED) throw new Refusal('quest_not_ready')
  return progress
}

/** A new quest takes the old one's place in the list. */
function swap(player: Player, day: Day, id: number) {
  // The ids still include the replaced quest's, so the new one differs in kind from it too. No id
  // can come up twice, and the list keeps its length.
  const drawn = [drawDaily(player, day.quests.keys()), begun()] as const
  // Setting a new key on the old map would put it last, hence the rebuilt map.
  day.quests = new Map([...day.quests].map(entry => (entry[0] === id ? drawn : entry)))
  return scoredRecord(drawn)
}

/** A friend does one step of a quest. */
export function helpWithDaily(player: Player, questId: number): void {
  const progress = unfinished(dailyQuestsOf(player), questId)
  if (++progress.num >= dailyTask.row(questId).condition_num) progress.state = CAN_REWARD
  player.push('PUSH_DAILY_QUEST_ALL_INFO', dailyState(player))
}

export const dailyAnswers = {
  DAILY_QUEST_REFRESH({ player, params: { questId } }) {
    const day = openDay(player)
    // Comes before the count and the payment, so a refused swap uses up neither.
    unfinished(day, questId)
    // With 3 free swaps, those made at counts 0, 1 and 2 are free; after that the count stays at 3
    // and gold is due.
    if (day.refreshed < FREE_SWAPS) day.refreshed++
    else pay(player, { gold: PRICE })
    return {
      dailyQuestDelId: questId,
      newDailyQuest: swap(player, day, questId),
      dailyQuestFreeRefreshCount: day.refreshed,
    }
  },

  FAST_FINISH_DAILY_QUEST({ player, params: { questId } }) {
    const progress = unfinished(openDay(player), questId)
    pay(player, { gold: PRICE })
    Object.assign(progress, { num: dailyTask.row(questId).condition_num, state: CAN_REWARD })
    return scoredRecord([questId, progress])
  },

  GET_DAILY_QUEST_REWARD({ player, params: { questId } }) {
    const day = openDay(player)
    const progress = claim(day.quests.get(questId))
    // Must come before the choice below, which needs the count with this claim in it.
    countClaims(day, 1)
    did(player, 'claimDaily')
    // Once the open quests fill the day's count, a claimed one stays in the list.
    const open = [...day.quests.values()].filter(({ state }) => state !== FINISHED).length
    // With 10 a day and 5 in the list, the fifth claim leaves 5 + 4 = 9, so a new quest is drawn.
    // The sixth leaves 6 + 4 = 10, and from then on claimed quests stay.
    const newDailyQuest =
      day.finished + open < MOST_A_DAY ? swap(player, day, questId) : scoredRecord([questId, progress])
    const reward = give(player, dailyReward(player, questId))
    return {
      dailyQuestDelId: questId,
      newDailyQuest,
      dailyQuestFinishCount: day.finished,
      ...boxesOf(day),
      reward,
    }
  },

  GET_DAILY_QUEST_BOX_REWARD({ player, params: { boxId } }) {
    const { boxes } = openDay(player)
    // Boxes are bare states, so one is wrapped for claim to check. A boxId outside 1 to 4 finds no
    // state and is refused before anything is written.
    boxes[boxId - 1] = claim({ num: 0, state: boxes[boxId - 1]! }).state
    return { boxId, status: FINISHED, reward: payOut(player, boxRewardsFor(player)[boxId - 1]!) }
  },
} satisfies Answers
