import { int } from '../columns'
import { table } from '../Table'

/** Levels of the monsters around a city, against the player's own: units lag behind the player's level. */
export default table(
  'monster_refresh',
  { id: int, level_relative: int },
  [-6, -4, -2, 0, 1].map((level_relative, i) => ({ id: i + 1, level_relative })),
)
