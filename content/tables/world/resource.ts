import { float, int, keys, picture, words } from '../columns'
import { ITEM, SIZES } from '../goods/ids'
import { range, table } from '../Table'

/** What can be gathered; the numbers are the client's kinds of resources. */
export const RESOURCES = [
  { kind: 1, look: 'resource_coin', finds: ITEM.treeCoin },
  { kind: 5, look: 'resource_oil', finds: SIZES.oil },
  { kind: 6, look: 'resource_metal', finds: SIZES.metal },
  { kind: 7, look: 'resource_soil', finds: SIZES.soil },
  { kind: 8, look: 'resource_coal', finds: SIZES.coal },
]

/** The search selects the last row of a kind, and shows only visible ones: so the first level comes last. */
const idOf = (kind: number, level: number) => (level === 1 ? 100 * kind + 1 : 10 * kind + level)

export default table(
  'resource',
  {
    id: int,
    resource_type: int,
    level: int,
    name: words,
    desc: words,
    model: picture('image/world_unit/'),
    x_para: float,
    y_para: float,
    /** Amount a second, whole because the popup rounds it down; coins follow the player's level instead. */
    gather_speed: float,
    reward: int,
    drop_show: keys('item', '|'),
    is_visible: int,
  },
  RESOURCES.flatMap(({ kind, look, finds }) =>
    range(1, 5, level => ({
      id: idOf(kind, level),
      resource_type: kind,
      level,
      name: `resource_name${kind}`,
      desc: `resource_desc${kind}`,
      model: `${look}_${level}`,
      gather_speed: level,
      drop_show: `${finds}|${SIZES.energy}`,
      is_visible: level === 1 ? 1 : 0,
    })),
  ),
)
