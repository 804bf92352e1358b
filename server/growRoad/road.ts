import grow_road_task from '#/content/tables/activities/grow_road_task'
import { GameDefine } from '@/core/const'
import type { Deed } from '../core/deeds'
import { type Player, type PlayerKind, slice } from '../core/Player'
import { midnightOf, today } from '../core/time'
import { type Counted, DEEDS } from '../quests/counted'
import { begun, type Progress, scoredRecord } from '../quests/quests'

const { UN_FINISHED, CAN_REWARD, FINISHED } = GameDefine.QuestState

const SEASON_DAYS = 30
/** How many tasks a ready-made player has claimed. The next one waits for its claim. */
const CLAIMED: Record<PlayerKind, number> = { new: 0, finished: 3, rich: 7 }

export function newSeason(claimed = 0) {
  const tasks = grow_road_task.rows.map(({ id, condition_num }, i): [number, Progress] =>
    claimed === 0 || i > claimed
      ? [id, begun()]
      : [id, { num: condition_num, state: i < claimed ? FINISHED : CAN_REWARD }],
  )
  return {
    score: grow_road_task.rows.slice(0, claimed).reduce((sum, { score }) => sum + score, 0),
    /** The stages claimed on the free side, and on that of the pass. */
    free: [] as number[],
    paid: [] as number[],
    tasks: new Map(tasks),
    endsAt: midnightOf(today() + SEASON_DAYS),
  }
}

export const roadOf = slice(({ kind }) => ({ ...newSeason(CLAIMED[kind]), hasPass: false }))

export function roadTasksOf(deed: Deed): number[] {
  const { road }: Counted = DEEDS[deed]
  return [road ?? []].flat()
}

/** Sets the progress of these tasks to what `count` makes of it, and pushes those that changed. */
export function moveOnRoad(player: Player, ids: number | number[], count: (before: number) => number): void {
  const growRoadTasks = [ids].flat().flatMap(id => {
    const progress = roadOf(player).tasks.get(id)!
    const target = grow_road_task.row(id).condition_num
    const num = Math.min(count(progress.num), target)
    if (progress.state !== UN_FINISHED || num === progress.num) return []
    Object.assign(progress, { num, state: num === target ? CAN_REWARD : UN_FINISHED })
    return scoredRecord([id, progress])
  })
  if (growRoadTasks.length > 0) player.push('GROW_ROAD_UPDATED_TASK_INFO', { growRoadTasks })
}
