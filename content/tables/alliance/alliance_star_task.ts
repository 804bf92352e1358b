import { int, words } from '../columns'
import { table } from '../Table'

/** One task for each of the alliance's five stars. */
export default table(
  'alliance_star_task',
  {
    id: int,
    mission_name: words,
    condition_num: int,
    /** 0 none, 1000 the rally boss, else a step of `guide_free`. */
    guide_id: int,
    /** What each member gets for the star. */
    gold: int,
    honor: int,
  },
  [
    { condition_num: 3 },
    { condition_num: 20 },
    { condition_num: 5 },
    { condition_num: 1, guide_id: 1000 },
    { condition_num: 1 },
  ].map((task, i) => ({
    id: i + 1,
    mission_name: `alliance_task${i + 1}`,
    gold: 10 * (i + 1),
    honor: 50 * (i + 1),
    ...task,
  })),
)
