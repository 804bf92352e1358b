// The items that belong to heroes, as the tables name them.
import { GameDefine } from '@/core/const'
import { type RowOf, TABLE } from '@/core/table'
import { DATA } from '@/data'
import type { HeroData } from '@/data/heroes'

const { HeroCommonPatch, HERO_SKILL } = GameDefine.ItemType

export const itemsOfType = (type: number): RowOf<'item'>[] => TABLE.getTableByKey('item', 'type', type) ?? []

/** The shard that serves every hero of this hero's quality. */
export const commonShardOf = ({ Quality }: HeroData): RowOf<'item'> | undefined =>
  itemsOfType(HeroCommonPatch).findLast(({ quality }) => quality === Quality)

export const commonShardsFor = (hero: HeroData): number =>
  DATA.UserData.getItemAmount(commonShardOf(hero)?.id ?? 0)

/** The book of a skill at a level; without a level, its first book. */
export const bookOf = (skillId: number | string, level?: number): RowOf<'item'> | undefined =>
  itemsOfType(HERO_SKILL).find(
    row => Number(row.para1) === Number(skillId) && (level === undefined || row.level === level),
  )
