import dailyTask from '#/content/tables/quests/dailyTask'
import task from '#/content/tables/quests/task'
import { GameDefine } from '@/core/const'
import { host } from '@/engine'
import { dailySlice } from '../core/dailySlice'
import { type Player, type PlayerKind, slice } from '../core/Player'
import { Refusal } from '../core/refusals'
import { hasBuilding } from '../home/things'
import { type Counted, DEEDS } from './counted'
import { type Day, mailDay } from './unclaimed'

const { BuildingGroup, QuestState } = GameDefine

export interface Progress {
  num: number
  state: GameDefine.QuestState
}

const MAIN = 1
const mainQuests = task.rows.filter(row => row.task_type === MAIN)
/** Rows 500101 to 500105 are the tasks of chapter 1. */
export const tasksOf = (chapter: number): Map<number, Progress> =>
  new Map(
    task.rows.filter(({ id }) => Math.floor(id / 100) === 5000 + chapter).map(({ id }) => [id, begun()]),
  )

const DAILY_QUESTS = 5

/** How far a ready-made player is. The quest after the finished ones waits with its reward. */
const BEGINNINGS: Record<PlayerKind, { finished: number; chapter: number }> = {
  new: { finished: 0, chapter: 1 },
  finished: { finished: 40, chapter: 4 },
  rich: { finished: 110, chapter: 5 },
}

/** What a player has done of what is asked for. */
export const questsOf = slice(({ kind }) => {
  const { finished, chapter } = BEGINNINGS[kind]
  return {
    /** Main quests by their rows, like those of the chapter. */
    main: new Map(
      mainQuests.map(({ id, condition_num }, i): [number, Progress] => {
        if (finished === 0 || i > finished) return [id, begun()]
        return [id, { num: condition_num, state: i < finished ? QuestState.FINISHED : QuestState.CAN_REWARD }]
      }),
    ),
    chapter: { number: chapter, tasks: tasksOf(chapter) },
    /** The features that he has tried: a later quest doesn't ask for them again. */
    tried: new Set<number>(),
  }
})

export const begun = (): Progress => ({ num: 0, state: QuestState.UN_FINISHED })

const COUNTED = Object.values<Counted>(DEEDS).map(({ daily }) => daily)
/** Only what the server counts can be asked for. */
export const canBeDealt = ({ condition }: { condition: number }): boolean => COUNTED.includes(condition)

/** Whether the building stands to which the quest leads. */
function canFinish(player: Player, { condition }: { condition: number }): boolean {
  switch (condition) {
    case DEEDS.collectCoins.daily:
      return hasBuilding(player, BuildingGroup.AUTO_COLLECT)
    case DEEDS.healUnits.daily:
      return hasBuilding(player, BuildingGroup.HOSPITAL)
  }
  return true
}

/** A daily quest of a chance size that the player can finish, and of another kind than those with these ids. */
export function drawDaily(player: Player, others: Iterable<number>): number {
  const taken = [...others].map(id => dailyTask.row(id).condition)
  const left = dailyTask.rows.filter(
    row => canBeDealt(row) && !taken.includes(row.condition) && canFinish(player, row),
  )
  return left[Math.floor(host().random() * left.length)]!.id
}

/** The quests of the day, how many of them were finished and swapped, and the states of the day's boxes. */
export const dailyQuestsOf = dailySlice((player): Day => {
  const quests = new Map<number, Progress>()
  while (quests.size < DAILY_QUESTS) quests.set(drawDaily(player, quests.keys()), begun())
  return { quests, finished: 0, refreshed: 0, boxes: [0, 0, 0, 0] }
}, mailDay)

/** Marks a waiting reward as taken. */
export function claim(progress: Progress | undefined): Progress {
  if (progress?.state !== QuestState.CAN_REWARD) throw new Refusal('quest_not_ready')
  progress.state = QuestState.FINISHED
  return progress
}

type Entry = readonly [id: number, progress: Progress]

// How each kind of quest is sent to clients.
export const mainRecord = ([questId, { num, state }]: Entry) => ({
  questId,
  num,
  state,
  order: task.row(questId).order,
})
export const chapterRecord = ([chapter, progress]: Entry) => ({ chapter, type: 1, ...progress })
export const scoredRecord = ([id, { num, state }]: Entry) => ({ id, progress: num, status: state })
