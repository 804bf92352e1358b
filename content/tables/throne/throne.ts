/*
 * Builds the `throne` table from five short rows, a throne with four towers around it, 20 away in
 * x or 40 in y. The map step then derives name, icon and model from each row's id and type.
 */
import { int, picture, text, words } from '../columns'
import { table } from '../Table'

const THRONE = 1
const TOWER = 4

/** The buildings of the throne war; each x + y is even. */
export default table(
  'throne',
  {
    id: int,
    name: words,
    throne_type: int,
    pos_x: int,
    pos_y: int,
    /** Tiles along one side. */
    width: int,
    icon: picture(),
    model: text,
  },
  [
    { id: 1001, throne_type: THRONE, pos_x: 256, pos_y: 512, width: 3 },
    { id: 1002, throne_type: TOWER, pos_x: 236, pos_y: 512, width: 2 },
    { id: 1003, throne_type: TOWER, pos_x: 276, pos_y: 512, width: 2 },
    { id: 1004, throne_type: TOWER, pos_x: 256, pos_y: 472, width: 2 },
    { id: 1005, throne_type: TOWER, pos_x: 256, pos_y: 552, width: 2 },
  ].map(building => {
    // Any type but THRONE gets the tower look: 1002 ends up with `image/throne/tower` and
    // `Effect_tower`.
    const look = building.throne_type === THRONE ? 'throne' : 'tower'
    return {
      ...building,
      name: `throne_name${building.id}`,
      icon: `image/throne/${look}`,
      model: `Effect_${look}`,
    }
  }),
)
