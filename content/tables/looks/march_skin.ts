/*
 * Builds the items that give a march skin and the rows of `march_skin` from one list. A skin's
 * `look` names its preview and its marching prefab; skin 0 has none and leaves both unset.
 */
import { int, keys, text, words } from '../columns'
import { type Item, KIND, newItem } from '../goods/newItem'
import { table } from '../Table'
import { CENTRED, LOOK_ITEM, LOOK_SHOP, SALE } from './offers'

/**
 * What `get_pram` means depends on `sale_btn`: the patch offer 17101 for skin 1, a shop row for
 * skin 2. Skin 1 is also named by the carousel castle's `march_skin_id`, so its id can't change
 * alone.
 */
const SKINS = [
  { id: 0 },
  // Paid with the patches of the carousel castle, on the same terms.
  {
    id: 1,
    look: 'parade',
    sale_btn: SALE.patches,
    get_pram: 17101,
    fragments_number: 30,
    equip_buff: '103001,300',
    own_buff: '103001,100',
  },
  {
    id: 2,
    look: 'kites',
    sale_btn: SALE.gold,
    get_pram: LOOK_SHOP.marchSkin,
    equip_buff: '103001,500',
    own_buff: '103001,200',
  },
]

/**
 * Skin 2 becomes item 2920002.
 */
export const marchSkinItems: Item[] = SKINS.filter(({ id }) => id !== 0).map(({ id, look }) =>
  newItem(LOOK_ITEM.marchSkin(id), KIND.marchSkin, `march_${look}`, 4, {
    name: `march_skin_name${id}`,
    desc: 'item_desc_look',
    bag_use: 2,
    para1: String(id),
  }),
)

/** Looks of the player's marches. */
export default table(
  'march_skin',
  {
    id: int,
    name: words,
    prefab: text,
    anim: text,
    is_show: int,
    ui_main_offset: text,
    ui_cell_offset: text,
    equip_buff: keys('effect_buff', '|', ','),
    own_buff: keys('effect_buff', '|', ','),
    sale_btn: int,
    get_pram: int,
    fragments_number: int,
  },
  SKINS.map(({ look, ...skin }) => ({
    name: `march_skin_name${skin.id}`,
    prefab: look && `ko_prefab/world/march/preview_${look}`,
    anim: look && `ko_prefab/world/march/march_${look}`,
    is_show: 1,
    ui_main_offset: CENTRED,
    ui_cell_offset: CENTRED,
    ...skin,
  })),
)
