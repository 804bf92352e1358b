import grow_road_task from '#/content/tables/activities/grow_road_task'
import dailyTask from '#/content/tables/quests/dailyTask'
import task from '#/content/tables/quests/task'
import { GameDefine } from '@/core/const'
import { host } from '@/engine'
import { type PlayerKind, slice } from '../core/Player'

const { QuestState } = GameDefine

export interface Progress {
  num: number
  state: GameDefine.QuestState
}

const MAIN = 1
const mainQuests = task.rows.filter(row => row.task_type === MAIN)
/** Rows 500101 to 500105 are the tasks of chapter 1. */
const tasksOf = (chapter: number) => task.rows.filter(({ id }) => Math.floor(id / 100) === 5000 + chapter)

const DAILY_QUESTS = 5

/** How far a ready-made player is. The quest after the finished ones waits with its reward. */
const BEGINNINGS: Record<PlayerKind, { finished: number; chapter: number; score: number }> = {
  new: { finished: 0, chapter: 1, score: 0 },
  finished: { finished: 40, chapter: 4, score: 30 },
  rich: { finished: 60, chapter: 5, score: 200 },
}

/** What a player has done of what is asked for. */
export const questsOf = slice(({ kind }) => {
  const { finished, chapter, score } = BEGINNINGS[kind]
  return {
    /** Main quests by their rows, like those of the chapter, the day and the road. */
    main: new Map(
      mainQuests.map(({ id, condition_num }, i): [number, Progress] => {
        if (finished === 0 || i > finished) return [id, begun()]
        return [id, { num: condition_num, state: i < finished ? QuestState.FINISHED : QuestState.CAN_REWARD }]
      }),
    ),
    daily: { quests: drawDaily(), finished: 0, refreshed: 0, boxes: [0, 0, 0, 0] },
    chapter: { number: chapter, tasks: new Map(tasksOf(chapter).map(({ id }) => [id, begun()])) },
    road: {
      score,
      free: [] as number[],
      paid: [] as number[],
      open: false,
      tasks: new Map(grow_road_task.rows.map(({ id }) => [id, begun()])),
    },
  }
})

const begun = (): Progress => ({ num: 0, state: QuestState.UN_FINISHED })

/** Different kinds, each of a chance size. */
function drawDaily(): Map<number, Progress> {
  const left = [...dailyTask.rows]
  const drawn = new Map<number, Progress>()
  while (drawn.size < DAILY_QUESTS) {
    const { id, condition } = left[Math.floor(host().random() * left.length)]!
    drawn.set(id, begun())
    left.splice(0, left.length, ...left.filter(row => row.condition !== condition))
  }
  return drawn
}

type Entry = readonly [id: number, progress: Progress]

// Each kind of quest as clients are told of it.
export const mainRecord = ([questId, { num, state }]: Entry) => ({
  questId,
  num,
  state,
  order: task.row(questId).order,
})
export const chapterRecord = ([chapter, progress]: Entry) => ({ chapter, type: 1, ...progress })
export const scoredRecord = ([id, { num, state }]: Entry) => ({ id, progress: num, status: state })
