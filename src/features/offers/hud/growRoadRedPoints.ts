import { TABLE } from '@/core/table'
import { DATA } from '@/data'

const TASK_DONE = 1

/** How many tasks and stages of the grow road wait to be claimed. A stage counts once the score is above its own. */
export function growRoadRedPoints(): number {
  const { GrowRoad: road, GrowRoadTasks: tasks, GrowRoadSuperFlag } = DATA.UserData
  const done = tasks?.filter(({ status }) => status === TASK_DONE).length ?? 0
  if (!road) return done
  const passed = Object.values(TABLE.getTableGroup('grow_road_reward') ?? {}).filter(
    row => road.score > row.score,
  )
  const open = (taken: number[]) => passed.filter(({ id }) => !taken.includes(id)).length
  return done + open(road.normalRewarded) + (GrowRoadSuperFlag ? open(road.superRewarded) : 0)
}
