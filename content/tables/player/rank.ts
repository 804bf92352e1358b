import { float, int, picture, words } from '../columns'
import { range, table } from '../Table'

/** Ranks by power. The first starts at nothing, the next comes with the tutorial's first merges. */
export default table(
  'rank',
  { id: int, power: float, name: words, icon: picture('image/mainui/') },
  range(1, 12, id => ({
    id,
    power: id === 1 ? 0 : Math.round(100 * 2.5 ** (id - 1)),
    name: `rank_name${id}`,
    icon: `rank_${id}`,
  })),
)
