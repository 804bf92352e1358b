import { int, key, words } from '../columns'
import { HOUSE_LEVELS, UNIT_LEVELS } from '../curves'
import { table } from '../Table'

/** What can be asked for a day; 309 shows no text. `times` is the least asked. For merges the finger looks for a pair below `condition_id`. */
const KINDS = [
  { condition: 203, times: 500, guide: 24, condition_id: 7 },
  { condition: 301, times: 10, guide: 21 },
  { condition: 302, times: 3, guide: 16, condition_id: 1700 + HOUSE_LEVELS },
  { condition: 303, times: 3, guide: 18, condition_id: 10000 + UNIT_LEVELS },
  { condition: 304, times: 3, guide: 17 },
  { condition: 305, times: 3 },
  { condition: 306, times: 2, guide: 14 },
  { condition: 307, times: 1, guide: 22 },
  { condition: 308, times: 3, guide: 23 },
  { condition: 310, times: 1 },
  { condition: 311, times: 1 },
  { condition: 312, times: 1 },
  { condition: 313, times: 1 },
]
/** Twice the pay for twice the work, and a rare one that pays better. */
const SIZES = [
  { multiple: 1, work: 1 },
  { multiple: 2, work: 2 },
  { multiple: 5, work: 4 },
]

/** Daily quests: the server draws each player's from here. Their pay follows the player's level. */
export default table(
  'dailyTask',
  {
    id: int,
    mission_name: words,
    condition: int,
    condition_id: int,
    condition_num: int,
    reward_multiple: int,
    activation: int,
    reward_id: key('reward'),
    guide_group: int,
  },
  KINDS.flatMap(({ condition, times, guide = 0, condition_id = 0 }, kind) =>
    SIZES.map(({ multiple, work }) => ({
      id: 10 * (201 + kind) + multiple,
      mission_name: `daily_${condition}`,
      condition,
      condition_id,
      condition_num: times * work,
      reward_multiple: multiple,
      activation: multiple,
      guide_group: guide,
    })),
  ),
)
