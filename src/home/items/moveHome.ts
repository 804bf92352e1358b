import { GameTools } from '@/core/tools'
import { backOut, moveTo, runAction, sequence, stopAllActions } from '@/engine'
import type { BaseItem } from './BaseItem'
import { itemPoint } from './places'

const SECONDS = 0.3

/** Takes an item to the cell that its record names. Nobody can take hold of it on the way. */
export function moveHome(item: BaseItem, pos: number, isSeen: boolean): void {
  const { node } = item
  const target = itemPoint(pos)
  item.Pos = item.OriginalPos = item.RealPos = pos
  stopAllActions(node)
  item.SelectEnable = true
  if (!isSeen) node.position = target
  else if (node.x !== target.x || node.y !== target.y) {
    item.SelectEnable = false
    const arrive = item.cpnCallFunc(() => {
      item.SelectEnable = true
    })
    runAction(node, sequence(moveTo(SECONDS, target).easing(backOut), arrive))
  }
  const { x, y } = GameTools.getMapPosByPosId(pos)
  item.UpdateZindex(x, y)
}
