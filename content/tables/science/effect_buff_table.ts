import { int, key } from '../columns'
import { table } from '../Table'

const SECTIONS = [
  // Economy
  [109001, 135001, 108001, 143001, 143005, 143007, 970002],
  // War
  [111101, 111102, 111201, 111301, 102001, 103001],
]

/** The bonuses on the city's page, in their order: all that a player can get for the whole city. */
export default table(
  'effect_buff_table',
  { id: int, type: int, buff_id: key('effect_buff'), order: int },
  SECTIONS.flatMap((buffs, section) =>
    buffs.map((buff_id, i) => ({
      id: 100 * (section + 1) + i + 1,
      type: section + 1,
      buff_id,
      order: 10 * (i + 1),
    })),
  ),
)
