import { GameDefine } from '@/core/const'
import { GameTools } from '@/core/tools'
import type { BaseItem } from '../items/BaseItem'
import type { Movable } from '../items/Movable'
import { isLockedLand } from '../items/places'
import type { HomeMap } from '../map/HomeMap'

const { Decorations } = GameDefine.MapPointType
/** Ids below this one are short. */
const SHORT_ID = 2 ** 32 - 1

/**
 * The equal item that covers most of these cells. Of two that cover as many, the one with the lower short id wins; long
 * ids count alike, and the item that the cells meet first wins.
 */
export function partnerOf(map: HomeMap, dragged: BaseItem, cells: readonly number[]): Movable | null {
  if (dragged.IsGround || dragged.ItemMPType === Decorations) return null
  const shared = new Map<Movable, number>()
  for (const cell of cells) {
    const item = map.getBaseItemByRealPos(GameTools.getMapPosByPosId(cell))
    if (item && canJoin(item, dragged)) shared.set(item, (shared.get(item) ?? 0) + 1)
  }
  let partner: Movable | null = null
  for (const [item, count] of shared) {
    const most = partner ? shared.get(partner)! : 0
    if (count > most || (count === most && rankOf(item) < rankOf(partner!))) partner = item
  }
  return partner
}

const rankOf = ({ ID }: Movable) => (Number(ID) < SHORT_ID ? Number(ID) : Number.POSITIVE_INFINITY)

const canJoin = (item: Movable, dragged: BaseItem) =>
  item !== dragged &&
  item.ItemType === dragged.ItemType &&
  item.ItemId === dragged.ItemId &&
  item.isInServer() &&
  !item.merging &&
  !isLockedLand(item.Pos) &&
  item.isLogicCanMerge()
