// The one-tap level-up: which experience items it uses, and how far they lead.
import { GameDefine } from '@/core/const'
import { TABLE } from '@/core/table'
import { DATA } from '@/data'
import { type HeroData, needAt } from '@/data/heroes'

/** Counts by item id. */
export type ExpPlan = Map<number, number>

const { HeroExpItem } = GameDefine.ItemType

/** The experience from a level to the next. */
const expAt = (level: number, { Quality }: HeroData): number => needAt(level, `exp${Quality}`) ?? 0

/** The items that bring a hero to his level cap: the large ones that fit, then small ones for the rest. */
export function getCanLvUpItems(hero: HeroData): ExpPlan {
  let needed = -hero.Exp
  for (let level = hero.Level; level < hero.MaxLevel; level++) needed += expAt(level, hero)
  const rows = (TABLE.getTableByKey('item', 'type', HeroExpItem) ?? []).toSorted(
    (a, b) => b.quality - a.quality,
  )
  const plan: ExpPlan = new Map()
  const take = ({ id, para1 }: (typeof rows)[number], round: (count: number) => number) => {
    const taken = plan.get(id) ?? 0
    const count = Math.min(DATA.UserData.getItemAmount(id) - taken, round(needed / Number(para1)))
    if (!(count > 0)) return
    plan.set(id, taken + count)
    needed -= count * Number(para1)
  }
  for (const row of rows) take(row, Math.floor)
  for (const row of rows.toReversed()) take(row, Math.ceil)
  return plan
}

/** The level that a hero reaches with these items. */
export function getItemsCanLvUp(hero: HeroData, items: ExpPlan): number {
  let exp = hero.Exp
  for (const [id, count] of items) {
    const row = TABLE.getTableDataById('item', id)
    if (row?.type === HeroExpItem) exp += Number(row.para1) * count
  }
  let level = hero.Level
  while (level < hero.MaxLevel && exp >= expAt(level, hero)) exp -= expAt(level++, hero)
  return level
}
