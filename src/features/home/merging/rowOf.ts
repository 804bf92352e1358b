import type { BuildingItem } from '../buildings/BuildingItem'
import type { BaseItem } from '../items/BaseItem'
import type { Movable } from '../items/Movable'
import type { HomeMap } from '../map/HomeMap'
import { stepsBeside } from '../moving/stepsBeside'

/** The chain ends with the item whose neighbours bring it to this many, the dragged one not counted. */
const ENOUGH = 50

/** The equal item that stands there and could merge now. A ruin merges only when another item is dropped on it. */
export function equalAt(map: HomeMap, pos: number, item: BaseItem): Movable | null {
  const there = map.getArmyItemByPosIdx(pos) ?? map.getBuildItemByPosIdx(pos)
  return there && there !== item && there.ItemId === item.ItemId && isReady(there) ? there : null
}

const isReady = (item: Movable) =>
  !item.merging &&
  item.isInServer() &&
  item.isLogicCanMerge() &&
  !item.isArmyBuildingAndProducting() &&
  (item as BuildingItem).BuildingData?.Broken !== 1

/**
 * What a drop onto the partner merges together: the partner, then all equal items that touch it or each other, near ones
 * first. The dragged item comes where the chain reaches the place that it was taken from, or else last.
 */
export function rowOf(map: HomeMap, partner: Movable, dragged: Movable): Movable[] {
  const row = new Set([partner])
  const steps = stepsBeside(partner)
  let hasReached = false
  for (const item of row) {
    if (item === dragged) continue
    for (const step of steps) {
      const pos = item.OriginalPos + step
      const isLeft = pos === dragged.OriginalPos
      hasReached ||= isLeft
      const next = isLeft && dragged.isInServer() ? dragged : equalAt(map, pos, partner)
      if (next) row.add(next)
    }
    const others = row.size - Number(row.has(dragged))
    if (others >= (hasReached ? ENOUGH : ENOUGH - 1)) break
  }
  if (dragged.isInServer()) row.add(dragged)
  return [...row]
}
