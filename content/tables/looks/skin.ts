import { int, key, keys, picture, text, words } from '../columns'
import { type Item, KIND, newItem } from '../goods/newItem'
import { type RowSource, table } from '../Table'
import { CENTRED, LOOK_ITEM, LOOK_SHOP, SALE } from './offers'

const columns = {
  id: int,
  name: words,
  desc: words,
  /** Empty is the default castle of the player's gender. */
  pic: picture(),
  /** The small picture for the cells of a list. */
  cell_pic: picture(),
  anim: text,
  world_offset: text,
  is_show: int,
  userui_cell_offset: text,
  userui_main_offset: text,
  ui_cell_offset: text,
  ui_main_offset: text,
  /** Bonuses while worn, and while owned. */
  equip_buff: keys('effect_buff', '|', ','),
  own_buff: keys('effect_buff', '|', ','),
  sale_btn: int,
  /** The patch offer, the activity or the shop row, by `sale_btn`. */
  get_pram: int,
  fragments_number: int,
  march_skin_id: key('march_skin'),
} as const

type Skin = RowSource<typeof columns>

/** These bring `pic` and `cell_pic` to the size of the default castle's picture. */
const IN_PANELS = '0,4,0.660'
const IN_CELLS = '0,0,3.021'

/** The map's picture of a castle is five times as heavy as a cell needs. */
const iconOf = (pic: string) => pic.replace('world_unit2', 'item')

const skin = (id: number, look: string, more: Skin): Skin => ({
  id,
  name: `skin_name${id}`,
  desc: `skin_desc${id}`,
  pic: look && `image/world_unit2/castle_${look}`,
  cell_pic: look && `image/newUserInfo/item_${LOOK_ITEM.patch(id)}`,
  world_offset: CENTRED,
  is_show: 1,
  userui_cell_offset: look ? IN_CELLS : CENTRED,
  userui_main_offset: look ? IN_PANELS : CENTRED,
  ui_cell_offset: look ? IN_CELLS : CENTRED,
  ui_main_offset: look ? IN_PANELS : CENTRED,
  ...more,
})

const SKINS = [
  skin(0, '', {}),
  // Comes with the second monthly card.
  skin(1710500, 'lighthouse', {
    equip_buff: '109001,300',
    own_buff: '109001,150',
    sale_btn: SALE.gift,
    get_pram: 5001,
  }),
  skin(1710501, 'carousel', {
    equip_buff: '111101,200',
    own_buff: '111101,100',
    sale_btn: SALE.patches,
    get_pram: 17101,
    fragments_number: 30,
    march_skin_id: 1,
  }),
  skin(1710502, 'snow_globe', {
    equip_buff: '109001,200',
    own_buff: '109001,100',
    sale_btn: SALE.activity,
    get_pram: 32,
  }),
  skin(1710503, 'music_box', {
    equip_buff: '109001,200|111101,100',
    own_buff: '109001,100',
    sale_btn: SALE.gold,
    get_pram: LOOK_SHOP.skin,
  }),
]

/** This skin is also sold for three days. */
const FOR_RENT = 1710503

export const skinItems: Item[] = SKINS.filter(({ id }) => id !== 0).flatMap(({ id = 0, pic = '', name }) => [
  // The first item that names a skin in para1 counts as its patch.
  newItem(LOOK_ITEM.patch(id), KIND.plain, '', 4, {
    icon: `image/newUserInfo/item_${LOOK_ITEM.patch(id)}`,
    name: `skin_patch${id}`,
    desc: 'item_desc_patch',
    para1: String(id),
  }),
  newItem(LOOK_ITEM.skin(id), KIND.castleSkin, '', 5, {
    icon: iconOf(pic),
    name,
    desc: 'item_desc_skin',
    group: id,
    bag_use: 2,
    // Days; 0 is for good.
    para1: '0',
  }),
  ...(id === FOR_RENT
    ? [
        newItem(LOOK_ITEM.trial(id), KIND.castleSkin, '', 3, {
          icon: iconOf(pic),
          name,
          desc: 'item_desc_skin_trial',
          group: id,
          bag_use: 2,
          para1: '3',
        }),
      ]
    : []),
])

/** Looks of the player's castle. */
export default table('skin', columns, SKINS)
