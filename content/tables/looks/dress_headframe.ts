/*
 * Lists the frames once and derives two things from that list: the items that give a frame, and
 * the rows of `dress_headframe`. Item and row use the same `headframe_name` key, and the item
 * carries the frame's id in `para1`. `look` never reaches the table; it only goes into the paths
 * of picture and prefab.
 */
import { int, picture, text, words } from '../columns'
import { type Item, KIND, newItem } from '../goods/newItem'
import { table } from '../Table'
import { LOOK_ITEM, LOOK_SHOP } from './offers'

const PICTURE = 1
/**
 * Only frames of this kind get a prefab path; the others get an empty one.
 */
const ANIMATED = 2

/** `get_type`: 2 a VIP level, 3 an offer of the gift shop, 4 an activity, 5 the shop. */
const FRAMES = [
  { id: 0, res_type: PICTURE },
  { id: 1, look: 'laurel', res_type: PICTURE, get_type: 2, get_param: 2, get_desc: 'dress_from_vip' },
  {
    id: 2,
    look: 'cogs',
    res_type: PICTURE,
    get_type: 5,
    get_param: LOOK_SHOP.headFrame,
    get_desc: 'dress_from_shop',
  },
  {
    id: 3,
    look: 'lanterns',
    res_type: ANIMATED,
    get_type: 4,
    get_param: 32,
    get_desc: 'dress_from_activity',
  },
  { id: 4, look: 'stars', res_type: PICTURE, get_type: 3, get_param: 8003, get_desc: 'dress_from_pack' },
]

/**
 * Frame 0 has no look and gets no item. Frame 2 becomes item 2940002, with '2' in `para1`.
 */
export const headFrameItems: Item[] = FRAMES.filter(({ id }) => id !== 0).map(({ id, look }) =>
  newItem(LOOK_ITEM.headFrame(id), KIND.headFrame, `headframe_${look}`, 4, {
    name: `headframe_name${id}`,
    desc: 'item_desc_look',
    bag_use: 2,
    para1: String(id),
  }),
)

/** Frames around the player's picture. */
export default table(
  'dress_headframe',
  {
    id: int,
    name: words,
    is_show: int,
    get_type: int,
    get_param: int,
    get_desc: words,
    res_type: int,
    /** Also needed by animated frames: the list shows it. */
    pic: picture(),
    prefab: text,
  },
  FRAMES.map(({ look, ...frame }) => ({
    name: `headframe_name${frame.id}`,
    is_show: 1,
    pic: look && `image/newUserInfo/headframe_${look}`,
    prefab: frame.res_type === ANIMATED ? `ko_prefab/headframe/${look}` : '',
    ...frame,
  })),
)
