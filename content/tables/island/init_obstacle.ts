import { hidden, int, text } from '../columns'
import { type RowSource, table } from '../Table'
import { workerStands } from './worker'

const columns = {
  id: int,
  /** 1 cleared by the worker, 2 by a video, 3 a broken unit to repair. */
  type: int,
  width: int,
  height: int,
  resource: text,
  worker_offset: text,
  /** What clearing it takes and gives. */
  energy: hidden(int),
  experience: hidden(int),
  /** The coins that clearing brings, in seconds of the player's income. */
  income: hidden(int),
} as const

const thing = (
  id: number,
  resource: string,
  cells: number,
  energy: number,
  more: RowSource<typeof columns> = {},
): RowSource<typeof columns> => ({
  id,
  type: 1,
  width: cells,
  height: cells,
  resource: `obstacle_${resource}`,
  worker_offset: workerStands(cells),
  energy,
  experience: 2 + energy,
  income: 5 + 5 * (energy - 1),
  ...more,
})

/** What has to be cleared away before anything can be built there. */
export default table('init_obstacle', columns, [
  thing(1, 'tree', 1, 1),
  thing(2, 'pine', 1, 1),
  thing(3, 'rocks', 1, 2),
  thing(4, 'crates', 1, 1),
  thing(5, 'palm', 1, 1),
  thing(6, 'wreck', 2, 3),
  thing(7, 'ruins', 2, 3),
  thing(8, 'airdrop', 1, 0, { type: 2, income: 60 }),
  thing(9, 'tank', 1, 0, { type: 3 }),
  // Stands beside the first barracks; the tutorial hides it until the worker is free.
  thing(999, 'fence', 1, 1),
])
