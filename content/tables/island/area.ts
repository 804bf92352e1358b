import { int } from '../columns'
import { range, table } from '../Table'
import { AREA_SIDE, block, FIRST_LAND, isLand } from './grid'

const COVER = { sea: 0, trees: 1, scatteredTrees: 2 }

// All fields that lie on the grid of 57 × 56 points: the island and the ring of sea around it.
const places = range(1, 13, row => range(1, 13, column => ({ row, column })))
  .flat()
  .filter(({ row, column }) => row + column >= 8 && row + column <= 20 && Math.abs(column - row) <= 6)

/** The fields that players unlock. Ids are row × 100 + column, so neighbours differ by 1 or 100. */
export default table(
  'area',
  { id: int, pos_x: int, pos_y: int, len_x: int, len_y: int, terrain_type: int },
  places.map(({ row, column }) => {
    const { pos_x, pos_y, width, height } = block(
      AREA_SIDE * (column - FIRST_LAND),
      AREA_SIDE * (row - FIRST_LAND),
      AREA_SIDE,
      AREA_SIDE,
    )
    const wooded = (row + 2 * column) % 3 === 0 ? COVER.scatteredTrees : COVER.trees
    return {
      id: 100 * row + column,
      pos_x,
      pos_y,
      len_x: width,
      len_y: height,
      terrain_type: isLand(row, column) ? wooded : COVER.sea,
    }
  }),
)
