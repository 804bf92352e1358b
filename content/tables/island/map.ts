import { int, text } from '../columns'
import { table } from '../Table'
import { block } from './grid'

const WATER = 0
const LAND = 1

/**
 * The ground of every island. Later rows paint over earlier ones; what none paints is water. Coasts join
 * smoothly where they run along the diagonals, so bays and capes are large blocks of cells.
 */
export default table(
  'map',
  { id: int, type: int, pos_x: int, pos_y: int, width: int, height: int, dispersed_points: text },
  [
    { type: LAND, ...block(0, 0, 28, 28) },
    // A bay on each side.
    { type: WATER, ...block(15, 0, 7, 3) },
    { type: WATER, ...block(25, 6, 3, 7) },
    { type: WATER, ...block(4, 24, 8, 4) },
    { type: WATER, ...block(0, 14, 3, 6) },
    // The cove that reaches up to the first town.
    { type: WATER, ...block(12, 20, 8, 8) },
    // Capes, and two islets out at sea.
    { type: LAND, ...block(4, -3, 7, 3) },
    { type: LAND, ...block(28, 17, 3, 7) },
    { type: LAND, ...block(20, 28, 5, 3) },
    { type: LAND, ...block(-3, 5, 3, 6) },
    { type: LAND, ...block(15, -8, 3, 3) },
    { type: LAND, ...block(9, 33, 3, 4) },
  ].map((row, i) => ({ id: i + 1, ...row })),
)
