import { GameDefine } from '@/core/const'
import { GameTools } from '@/core/tools'
import type { BuildingItem } from '../buildings/BuildingItem'
import type { BaseItem } from '../items/BaseItem'
import type { Movable } from '../items/Movable'
import type { HomeMap } from '../map/HomeMap'
import type { ArmyItem } from '../units/ArmyItem'
import { stepsBeside } from './stepsBeside'

/** The dragged item takes the partner's place, and the partner goes to the spot. */
interface Swap {
  partner: Movable
  spot: number
}

/** Plans a swap with the comparable item under the dragged one, if that item has a free spot to move to. */
export function planSwap(map: HomeMap, mover: BaseItem): Swap | null {
  const partner = map.getBaseItemByRealPos(GameTools.getMapPosByPosId(mover.Pos), mover.IsGround)
  if (!partner || !isMovable(partner) || !areAlike(partner, mover)) return null
  const spot = spotBeside(partner, mover)
  return spot === undefined ? null : { partner, spot }
}

function isMovable(item: Movable): boolean {
  if (!item.SelectEnable || item.isTaken() || item.IsGround || !item.isInServer()) return false
  return item.ItemType === GameDefine.BaseItemType.Army
    ? !(item as ArmyItem).ArmyData!.Producing
    : (item as BuildingItem).BuildingData!.Broken !== 1
}

const areAlike = (a: BaseItem, b: BaseItem) =>
  a.ItemMPType === b.ItemMPType && a.Width === b.Width && a.Height === b.Height && a.PointType === b.PointType

/** The first free place right beside the partner, without floor tiles. The place that the mover leaves counts as free. */
function spotBeside(partner: Movable, mover: BaseItem): number | undefined {
  const left = mover.cellsAt(mover.OriginalPos)
  const isFree = (cell: number) =>
    left.includes(cell) ||
    (GameTools.checkPointLegal(cell) && GameTools.checkPointTypeLegal(cell, partner.PointType))
  return stepsBeside(partner)
    .map(step => partner.RealPos + step)
    .find(spot => partner.cellsAt(spot).every(isFree))
}
