import { int } from '../columns'
import { table } from '../Table'

/** Levels of the monsters around a city, against the player's own. */
export default table(
  'monster_refresh',
  { id: int, level_relative: int },
  [-6, -4, -2, 0, 1].map((level_relative, i) => ({ id: i + 1, level_relative })),
)
