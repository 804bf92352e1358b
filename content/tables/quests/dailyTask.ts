import { int, key, words } from '../columns'
import { table } from '../Table'
import { WAYS } from './ways'

/**
 * The kinds of daily quests. `times` is the smallest number that a quest asks for. Those without a way are never dealt.
 * Clients have no text for condition 309.
 */
const KINDS: { condition: number; times: number; way?: keyof typeof WAYS; condition_id?: number }[] = [
  { condition: 203, times: 500, way: 'gather', condition_id: 7 },
  { condition: 301, times: 10, way: 'collectCoins' },
  { condition: 302, times: 3, way: 'mergeBuildings' },
  { condition: 303, times: 3, way: 'mergeUnits' },
  { condition: 304, times: 3, way: 'trainUnit' },
  { condition: 305, times: 3 },
  { condition: 306, times: 2, way: 'beatMonster' },
  { condition: 307, times: 1, way: 'repairCoinTree' },
  { condition: 308, times: 3, way: 'healUnits' },
  { condition: 310, times: 1, way: 'recruit' },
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
  KINDS.flatMap(({ condition, times, way, condition_id = 0 }, kind) =>
    SIZES.map(({ multiple, work }) => ({
      id: 10 * (201 + kind) + multiple,
      mission_name: `daily_${condition}`,
      condition,
      condition_id,
      condition_num: times * work,
      reward_multiple: multiple,
      activation: multiple,
      guide_group: way ? WAYS[way] : 0,
    })),
  ),
)
