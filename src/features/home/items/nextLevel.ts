import { GameConst } from '@/core/const'
import { DATA } from '@/data'
import type { BaseItem, ItemRow } from './BaseItem'

/** Stores the item's current and next level for merge previews; `next` is absent at the highest level. */
export function setNextLevel<Row extends ItemRow>(
  item: BaseItem,
  row: Row,
  next: Row | undefined,
  figureOf: (next: Row) => string,
): void {
  item._curLevelConfigData = row
  item._nextLevelConfigData = next ?? null
  if (next) item.nextLevelPrefabName = figureOf(next)
}

/** The player level required to merge the item, or 0 when the player has reached it. */
export function missingLevel({ _nextLevelConfigData: next }: BaseItem): number {
  const needed = next ? next.level - GameConst.MERGE_LEVEL_LIMIT_VARIABLE : 0
  return needed > DATA.UserData.Level ? needed : 0
}
