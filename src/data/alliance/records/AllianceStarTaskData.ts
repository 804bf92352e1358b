import type { StarTasks } from '#/protocol/alliance'
import { type RowOf, TABLE } from '@/core/table'
import { recordsOf } from '../../store'

export class StarTaskData {
  readonly Id: number
  /** The progress towards the row's `condition_num`. */
  readonly Val: number
  readonly State: number
  readonly Data?: RowOf<'alliance_star_task'> | null

  constructor({ id, val, st }: StarTasks['list'][number]) {
    this.Id = id
    this.Val = val
    this.State = st
    this.Data = TABLE.getTableDataById('alliance_star_task', id)
  }
}

/** The alliance's ladder of tasks, each of which earns it a star. */
export class AllianceStarTaskData {
  /** The stars earned, which is also the index of the current task. */
  Star?: number
  /** When the alliance will be dissolved, in server seconds; 0 for never. */
  Dismiss?: number
  /** 1 while a reward waits. */
  Reward: number | undefined = 0
  readonly TaskList: StarTaskData[] = []

  /** After the last star, the last task stays for as long as a reward waits. */
  get currentTask(): StarTaskData | undefined {
    const { Star = -1, TaskList, Reward } = this
    return Star >= TaskList.length && Reward === 1 ? TaskList.at(-1) : TaskList[Star]
  }

  UpdateData(data?: Partial<StarTasks> | null): void {
    if (!data) return
    this.Star = data.star
    this.Dismiss = data.dismiss
    this.Reward = data.reward
    const tasks = recordsOf(data.list, 'starTasks', task => new StarTaskData(task))
    this.TaskList.splice(0, Infinity, ...tasks)
  }
}
