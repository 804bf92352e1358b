import { int } from '../columns'
import { income, PLAYER_LEVELS, shareOf } from '../curves'
import { range, table } from '../Table'
import area from './area'
import { START } from './start'

/** As many as there are areas to buy, at sea and on land. */
const UNLOCKS = area.rows.length - START.areas.length
/** Up to here each level opens one. */
const FIRST = 30

/** The player level that the n-th unlock takes. The last level opens the last ones. */
export const unlockLevel = (n: number) =>
  n <= FIRST ? n : FIRST + Math.ceil(((n - FIRST) * (PLAYER_LEVELS - FIRST)) / (UNLOCKS - FIRST))

/** The price of the n-th unlock, whichever area it is. The tutorial asks none for the first. */
export default table('area_unlock', { id: int, min_level: int, cost_coin: int, cost_gold: int }, [
  { id: 1 },
  ...range(2, UNLOCKS, n => {
    const level = unlockLevel(n)
    return {
      id: n,
      min_level: level,
      cost_coin: Math.max(Math.round(2.15 * income(level)), shareOf(level, 0.2)),
    }
  }),
])
