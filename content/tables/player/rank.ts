import { float, int, picture, words } from '../columns'
import { range, table } from '../Table'

/**
 * Ranks by power. The first starts at nothing, the next comes with the tutorial's first merges, and from the second day
 * on there is one for every few levels. The last takes a player about ninety days.
 */
export default table(
  'rank',
  { id: int, power: float, name: words, icon: picture('image/mainui/') },
  range(1, 12, id => ({
    id,
    power: id === 1 ? 0 : Math.round(100 * 2.5 ** (Math.min(id, 6) - 1) * 15 ** Math.max(0, id - 6)),
    name: `rank_name${id}`,
    icon: `rank_${id}`,
  })),
)
