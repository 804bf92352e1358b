import { int } from '../columns'
import { range, table } from '../Table'

/** The price of the n-th unlock, whichever area it is. The tutorial asks none for the first. */
export default table('area_unlock', { id: int, min_level: int, cost_coin: int, cost_gold: int }, [
  { id: 1 },
  ...range(2, 47, n => ({ id: n, min_level: n, cost_coin: Math.round(200 * 1.55 ** (n - 2)) })),
])
