import { int, key, words } from '../columns'
import { equipment } from '../goods/ids'
import { type Item, KIND, newItem } from '../goods/newItem'
import { range, table } from '../Table'

const LEVELS = 10
/**
 * Two kinds are upgraded in place, five are installed as parts and composed. An upgrade asks for one resource, as the
 * popup shows no more: even levels for the first of these, odd ones for the second.
 */
const KINDS: { slot: number; name: string; costs?: readonly [even: Ore, odd: Ore] }[] = [
  { slot: 1, name: 'armour', costs: ['metal', 'soil'] },
  { slot: 2, name: 'engine', costs: ['oila', 'coal'] },
  { slot: 3, name: 'cogs' },
  { slot: 4, name: 'spring' },
  { slot: 5, name: 'wheel' },
  { slot: 6, name: 'cannon' },
  { slot: 7, name: 'binoculars' },
]
type Ore = 'oila' | 'metal' | 'soil' | 'coal'
/** Whoever gathers every day has the last level of all three armies after some three months. */
const price = (level: number) => 250 * (level - 1) ** 3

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
    ...(costs && { [`enhance_${costs[level % 2]}`]: price(level) }),
    upgrade_time: Math.round(60 * 1.7 ** (level - 1)),
    para: 100 * level,
    buff_land: 111101,
    buff_sea: 111201,
    buff_air: 111301,
    desc: 'equipment_bonus',
  })),
)
