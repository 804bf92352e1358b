/*
 * One list of skins yields both the bag items and the table's rows, so the two agree on id,
 * portrait and name text.
 */
import { int, key, picture, text, words } from '../columns'
import { heroSkinItem } from '../goods/ids'
import { type Item, KIND, newItem } from '../goods/newItem'
import { table } from '../Table'
import { bust, portrait } from './hero'

const SKINS = [
  { id: 1010, hero: 101, look: 'builder_party', get_type: 4, get_param: 0 },
  { id: 1040, hero: 104, look: 'robot_gold', get_type: 6, get_param: 20001 },
]

/**
 * `icon` replaces the path that newItem builds from the empty picture name, and `para1` carries
 * the id of the skin's row.
 */
export const heroSkinItems: Item[] = SKINS.map(({ id, look }) =>
  newItem(heroSkinItem(id), KIND.heroSkin, '', 5, {
    icon: portrait(look),
    name: `hero_skin_name${id}`,
    desc: 'item_desc_hero_skin',
    bag_use: 2,
    para1: String(id),
  }),
)

/**
 * The bust follows from the hero alone: 101 gives hero_tachie001_skin, and a second skin of his
 * would share it.
 */
export default table(
  'hero_skin',
  {
    id: int,
    hero_id: key('hero'),
    name: words,
    hero_icon: picture(),
    hero_tachie: text,
    /** Platforms that show it; empty is all. */
    plat: text,
    unlock_lv: int,
    /** Where the obtain button leads: 4 the item shop, 6 the offer `get_param`. */
    get_type: int,
    get_param: int,
  },
  SKINS.map(({ id, hero, look, ...way }) => ({
    id,
    hero_id: hero,
    name: `hero_skin_name${id}`,
    hero_icon: portrait(look),
    hero_tachie: `${bust(hero)}_skin`,
    unlock_lv: 10,
    ...way,
  })),
)
