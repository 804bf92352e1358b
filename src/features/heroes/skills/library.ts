import { GameDefine } from '@/core/const'
import { LOCAL } from '@/core/local'
import { type RowOf, setting, TABLE } from '@/core/table'
import { DATA } from '@/data'
import { skillBookDescription } from '@/data/bag/descriptions'
import { itemsOfType } from '../rules/items'

declare module '@/framework/events' {
  interface EventValues {
    /** A dialog has changed the player's skill books. */
    REFRESH_SKILL: []
  }
}

type Item = RowOf<'item'>

const { HERO_SKILL, HERO_SKILL_FRAGMENT } = GameDefine.ItemType
/** The column "skill_show" of the skills on the war tab and on the support tab. */
const SHOWN_ON = [2, 1]
const FRAGMENTS_NEEDED = 20012

export const isBook = (item?: Item): boolean => item?.type === HERO_SKILL
export const held = ({ id }: Item): number => DATA.UserData.getItemAmount(id)
export const fragmentsNeeded = (): number => setting(FRAGMENTS_NEEDED)
export const describe = (item: Item): string =>
  isBook(item) ? skillBookDescription(item) : LOCAL.getText(item.desc)

const isOn = (tab: number, book?: Item) =>
  !!book && TABLE.getTableDataById('hero_skill', book.para1)?.skill_show === SHOWN_ON[tab]

/** The books that the player holds, the best first. */
export const booksOn = (tab: number): Item[] =>
  DATA.UserData.getItemsByType(HERO_SKILL)
    .flatMap(({ Data }) => (Data && isOn(tab, Data) ? [Data] : []))
    .sort((a, b) => b.quality - a.quality)

/** Every kind of fragment, those that he holds most of first. */
export const fragmentsOn = (tab: number): Item[] =>
  itemsOfType(HERO_SKILL_FRAGMENT)
    .filter(({ para1 }) => isOn(tab, TABLE.getTableDataById('item', para1)))
    .sort((a, b) => held(b) - held(a) || b.quality - a.quality || a.id - b.id)
