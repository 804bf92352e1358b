import { ASK } from '#/content/tables/quests/conditions'
import dailyTask from '#/content/tables/quests/dailyTask'
import task from '#/content/tables/quests/task'
import { GameDefine } from '@/core/const'
import type { Deed, Done } from '../core/deeds'
import type { Player } from '../core/Player'
import { type Counted, DEEDS } from './counted'
import { chapterRecord, dailyQuestsOf, mainRecord, type Progress, questsOf, scoredRecord } from './quests'

const { UN_FINISHED, CAN_REWARD } = GameDefine.QuestState

interface Asked {
  condition: number
  /** Which kind of thing counts; 0 means any. */
  condition_id: number
  condition_num: number
}
type Count = (asked: Asked, before: number) => number

/** Moves the quests that count a deed. */
export function countDeed(player: Player, deed: Deed, { times, kind }: Done): void {
  const counted: Counted = DEEDS[deed]
  if (counted.feature) questsOf(player).tried.add(counted.feature)
  const more =
    (conditions?: number | number[], id = kind): Count =>
    (asked, before) =>
      [conditions].flat().includes(asked.condition) && (id === 0 || [0, id].includes(asked.condition_id))
        ? before + times
        : before

  const count = more(counted.task, counted.feature)
  // Only the first main quest that counts the deed: the next one begins when it is done.
  const next = [...questsOf(player).main].find(
    ([id, { num, state }]) => state === UN_FINISHED && count(task.row(id), num) > num,
  )
  moveTasks(player, count, next ? [next] : [])
  for (const quest of move(dailyQuestsOf(player).quests, id => dailyTask.row(id), more(counted.daily)))
    player.push('PUSH_DAILY_QUEST_INFO', scoredRecord(quest))
}

/** How much the player has of what quests may ask for. Quests about these things move to it. */
export function measure(
  player: Player,
  amounts: { [What in keyof typeof ASK]?: (id: number) => number },
): void {
  const byCondition = new Map(
    Object.entries(amounts).map(([what, of]) => [ASK[what as keyof typeof ASK], of]),
  )
  moveTasks(player, ({ condition, condition_id }, before) => {
    const amount = byCondition.get(condition as (typeof ASK)[keyof typeof ASK])
    return amount ? amount(condition_id) : before
  })
}

type Quests = Iterable<[id: number, progress: Progress]>

function moveTasks(player: Player, count: Count, main: Quests = questsOf(player).main) {
  const quests = move(main, id => task.row(id), count).map(mainRecord)
  const chapters = move(questsOf(player).chapter.tasks, id => task.row(id), count).map(chapterRecord)
  if (chapters.length > 0) player.push('PUSH_CHAPTER_TASK', { chapters })
  // The quest bubble only redraws on this push, so it also follows a change of the chapter.
  if (quests.length + chapters.length > 0) player.push('PUSH_QUESTS', { quests })
}

/** Returns those that have changed. */
function move(quests: Quests, askedBy: (id: number) => Asked, count: Count) {
  return [...quests].filter(([id, progress]) => {
    if (progress.state !== UN_FINISHED) return false
    const asked = askedBy(id)
    const num = Math.min(count(asked, progress.num), asked.condition_num)
    if (num === progress.num) return false
    Object.assign(progress, { num, state: num === asked.condition_num ? CAN_REWARD : UN_FINISHED })
    return true
  })
}
