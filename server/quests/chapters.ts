/*
 * Lists the tasks of the player's current chapter and pays out their rewards and the chapter's
 * own. A request of type 0 claims the chapter, another type a task; both pass `claim` before
 * `payOut`. Claiming a chapter also replaces the chapter in the player's quests with the next one.
 */
import chapter_task from '#/content/tables/quests/chapter_task'
import task from '#/content/tables/quests/task'
import { GameDefine } from '@/core/const'
import type { Answers } from '../core/Feature'
import type { Player } from '../core/Player'
import { tellChanges } from '../home/changes'
import { measure } from './deeds'
import { payOut } from './pay'
import { chapterRecord, claim, type Progress, questsOf, tasksOf } from './quests'

const { UN_FINISHED, CAN_REWARD, FINISHED } = GameDefine.QuestState

/** The chapter's own reward waits once those of all its tasks are taken. */
function progressOfChapter(player: Player): Progress {
  const tasks = [...questsOf(player).chapter.tasks.values()]
  // `every` holds for an empty list, so without the length test the empty chapter after the last
  // one would count as done.
  const isDone = tasks.length > 0 && tasks.every(({ state }) => state === FINISHED)
  return { num: 0, state: isDone ? CAN_REWARD : UN_FINISHED }
}

/** Nothing after the last chapter. */
export function chapterRecords(player: Player) {
  const { number, tasks } = questsOf(player).chapter
  if (tasks.size === 0) return undefined
  return [{ chapter: number, type: 0, ...progressOfChapter(player) }, ...[...tasks].map(chapterRecord)]
}

function claimTask(player: Player, id: number) {
  claim(questsOf(player).chapter.tasks.get(id))
  return payOut(player, task.row(id).reward_id)
}

function claimChapter(player: Player, number: number) {
  const quests = questsOf(player)
  // The progress is computed afresh for each call, so no mark on it would last. A second claim of
  // the same number fails to match because the next step moves the chapter on.
  claim(number === quests.chapter.number ? progressOfChapter(player) : undefined)
  quests.chapter = { number: number + 1, tasks: tasksOf(number + 1) }
  // The new tasks count what the player already has.
  tellChanges(player)
  // This must follow the swap, so that the new tasks are measured: a feature in `tried` counts 1,
  // another 0.
  measure(player, { tried: feature => Number(quests.tried.has(feature)) })
  return payOut(player, chapter_task.row(number).reward_id)
}

export const chapterAnswers = {
  CHAPTER_TASK_REWAR({ player, params: { id, type } }) {
    // The claim runs first, so that the list below already shows its result, such as the tasks of
    // the next chapter.
    const reward = type === 0 ? claimChapter(player, id) : claimTask(player, id)
    return { reward, chapters: chapterRecords(player) }
  },
} satisfies Answers
