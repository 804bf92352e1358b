import { int, key, keys, picture, text, words } from '../columns'
import { skillBook, skillFragment } from '../goods/ids'
import { type Item, KIND, newItem } from '../goods/newItem'
import { type RowSource, range, table } from '../Table'
import { HEROES } from './hero'

const columns = {
  id: int,
  name: words,
  desc: words,
  skill_icon: picture('UI/hero_skill/'),
  quality: int,
  power: int,
  effect: keys('effect_buff', '|'),
  para: text,
  para_add: text,
  para_desc: int,
  para_equip_skill: text,
  /** Tab of the skill screen: 1 support, 2 war. */
  skill_show: int,
  decomposition: text,
  /** 1 plays during the battle, 2 when the hero enters. */
  playback: int,
  sustained_buff: text,
  add_effect: key('skill'),
  replace_effect: key('skill'),
} as const

type Skill = RowSource<typeof columns>

/** Every hero's own skill: 3 % for the army of his class, more with his war points. */
const own: Skill[] = HEROES.map(({ id, look, type, quality }) => ({
  id,
  name: `skill_name${id}`,
  desc: `skill_desc_own${type}`,
  skill_icon: `skill_${look}`,
  quality,
  power: 10 * quality,
  effect: String(190000 + type),
  para: '300',
  para_add: '1|10',
  para_desc: 1,
  playback: 1,
  add_effect: 5,
}))

const SUPPORT = 1
const WAR = 2
const PER_CENT = { para: '100', para_equip_skill: range(0, 9, n => 100 * n).join('|') }
/** One more at each level: three books must never make one that does the same. */
const UNITS = { para: '1', para_equip_skill: range(0, 9, n => n).join('|') }

/** Skills that any hero learns from books. */
const LEARNT = [
  { id: 1, icon: 'march', quality: 3, effect: 111101, skill_show: WAR, ...PER_CENT },
  { id: 2, icon: 'broadside', quality: 3, effect: 111201, skill_show: WAR, ...PER_CENT },
  { id: 3, icon: 'reserves', quality: 5, effect: 153001, skill_show: WAR, ...UNITS },
  { id: 4, icon: 'pockets', quality: 2, effect: 159001, skill_show: SUPPORT, ...PER_CENT },
  { id: 5, icon: 'coins', quality: 2, effect: 143001, skill_show: SUPPORT, ...PER_CENT },
  { id: 6, icon: 'digging', quality: 4, effect: 143007, skill_show: SUPPORT, ...PER_CENT },
]

export const skillItems: Item[] = LEARNT.flatMap(({ id, icon, quality }) => [
  ...range(1, 10, level =>
    newItem(skillBook(id, level), KIND.skillBook, `book_${icon}`, quality, {
      name: `skill_book${id}_${level}`,
      desc: `skill_book_desc${id}`,
      level,
      group: skillBook(id, 0),
      bag_use: 1,
      para1: String(id),
    }),
  ),
  newItem(skillFragment(id), KIND.skillFragment, `page_${icon}`, quality, {
    desc: 'item_desc_fragment',
    bag_use: 1,
    para1: String(skillBook(id, 1)),
  }),
])

export default table('hero_skill', columns, [
  ...LEARNT.map(
    ({ id, icon, effect, ...skill }): Skill => ({
      id,
      name: `skill_name${id}`,
      desc: `skill_book_desc${id}`,
      skill_icon: `skill_${icon}`,
      power: 10 * skill.quality,
      effect: String(effect),
      // A book of level L gives 5 × 3^(L−1) pages; ten make a new book.
      decomposition: `${skillFragment(id)}|5`,
      ...skill,
    }),
  ),
  ...own,
])
