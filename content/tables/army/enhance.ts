import { int, key, words } from '../columns'
import { equipment } from '../goods/ids'
import { type Item, KIND, newItem } from '../goods/newItem'
import { range, table } from '../Table'

const LEVELS = 10
/** Two kinds are upgraded in place, five are installed as parts; each asks for one resource. */
const KINDS = [
  { slot: 1, name: 'armour', costs: 'enhance_metal' },
  { slot: 2, name: 'engine', costs: 'enhance_oila' },
  { slot: 3, name: 'cogs', costs: 'enhance_metal' },
  { slot: 4, name: 'spring', costs: 'enhance_soil' },
  { slot: 5, name: 'wheel', costs: 'enhance_coal' },
  { slot: 6, name: 'cannon', costs: 'enhance_oila' },
  { slot: 7, name: 'binoculars', costs: 'enhance_soil' },
] as const

const pieces = KINDS.flatMap(kind => range(1, LEVELS, level => ({ ...kind, level })))

export const equipmentItems: Item[] = pieces.map(({ slot, name, level }) =>
  newItem(equipment(slot, level), KIND.equipment, `equipment_${name}`, Math.min(5, Math.ceil(level / 2)), {
    name: `equipment_${name}`,
    desc: 'equipment_desc',
    level,
    group: slot,
    bag_use: 1,
  }),
)

/** What a piece of army equipment gives, and what it takes to reach it from the level below. */
export default table(
  'enhance',
  {
    id: key('item'),
    enhance_oila: int,
    enhance_metal: int,
    enhance_soil: int,
    enhance_coal: int,
    upgrade_time: int,
    /** Hundredths of a per cent. */
    para: int,
    buff_land: key('effect_buff'),
    buff_sea: key('effect_buff'),
    buff_air: key('effect_buff'),
    desc: words,
  },
  pieces.map(({ slot, level, costs }) => ({
    id: equipment(slot, level),
    [costs]: Math.round(100 * 1.6 ** (level - 1)),
    upgrade_time: Math.round(60 * 1.7 ** (level - 1)),
    para: 100 * level,
    buff_land: 111101,
    buff_sea: 111201,
    buff_air: 111301,
    desc: 'equipment_bonus',
  })),
)
