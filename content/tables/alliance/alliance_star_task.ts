import { int, words } from '../columns'
import { ALLIANCE_STEPS } from '../quests/guide_free'
import { table } from '../Table'

/** Leads to a boss on the world map. */
export const RALLY_BOSS = 1000

/** One task for each of the alliance's five stars. */
export default table(
  'alliance_star_task',
  {
    id: int,
    mission_name: words,
    condition_num: int,
    /** What "Go" does: a step of `guide_free`, or `RALLY_BOSS`. */
    guide_id: int,
    /** What each member gets for the star. */
    gold: int,
    honor: int,
  },
  [
    { condition_num: 3, guide_id: ALLIANCE_STEPS.applicants },
    { condition_num: 20, guide_id: ALLIANCE_STEPS.science },
    { condition_num: 5, guide_id: ALLIANCE_STEPS.help },
    { condition_num: 1, guide_id: RALLY_BOSS },
    { condition_num: 1, guide_id: ALLIANCE_STEPS.territory },
  ].map((task, i) => ({
    id: i + 1,
    mission_name: `alliance_task${i + 1}`,
    gold: 10 * (i + 1),
    honor: 50 * (i + 1),
    ...task,
  })),
)
