/*
 * One list of plates feeds both the items that give a plate and the rows of `dress_nameplate`. A
 * plate's own fields are spread last, so an entry could override a default such as `is_show`.
 * Plate 0 has no look, so its row gets no picture.
 */
import { int, picture, text, words } from '../columns'
import { type Item, KIND, newItem } from '../goods/newItem'
import { table } from '../Table'
import { CENTRED, LOOK_ITEM } from './offers'

/** `get_type`: 1 a player level, 2 a VIP level, 4 an activity. */
const PLATES = [
  { id: 0 },
  { id: 1, look: 'rope', get_type: 1, get_param: 20, get_desc: 'dress_from_level' },
  { id: 2, look: 'brass', get_type: 2, get_param: 3, get_desc: 'dress_from_vip' },
  { id: 3, look: 'bunting', get_type: 4, get_param: 32, get_desc: 'dress_from_activity' },
]

/**
 * The id counts twice: plate 3 becomes item 2930003 and has '3' in `para1`, so both follow when an
 * id changes.
 */
export const nameplateItems: Item[] = PLATES.filter(({ id }) => id !== 0).map(({ id, look }) =>
  newItem(LOOK_ITEM.nameplate(id), KIND.nameplate, `nameplate_${look}`, 4, {
    name: `nameplate_name${id}`,
    desc: 'item_desc_look',
    bag_use: 2,
    para1: String(id),
  }),
)

/** Plates behind the city's name. */
export default table(
  'dress_nameplate',
  {
    id: int,
    name: words,
    pic: picture(),
    world_offset: text,
    userui_main_offset: text,
    is_show: int,
    get_type: int,
    get_param: int,
    get_desc: words,
  },
  PLATES.map(({ look, ...plate }) => ({
    name: `nameplate_name${plate.id}`,
    pic: look && `image/world_unit2/nameplate_${look}`,
    world_offset: '0,0,0.720',
    userui_main_offset: CENTRED,
    is_show: 1,
    ...plate,
  })),
)
