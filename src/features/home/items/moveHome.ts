import { GameTools } from '@/core/tools'
import { backOut, moveTo, runAction, sequence, stopAllActions } from '@/engine'
import type { BaseItem } from './BaseItem'
import { itemPoint } from './places'

const SECONDS = 0.3

/** Takes an item to the cell that its record names, unless somebody has it: then it goes there when it is let go. */
export function moveHome(item: BaseItem, pos: number, isSeen: boolean): void {
  item.OriginalPos = item.RealPos = pos
  if (!item.isTaken()) settleAt(item, pos, isSeen ? SECONDS : 0)
}

/** The item belongs on this cell from now on, and goes there. Who touches it on its way has it at once. */
export function settleAt(item: BaseItem, pos: number, seconds = SECONDS): void {
  const { node } = item
  const target = itemPoint(pos)
  item.Pos = item.OriginalPos = pos
  stopAllActions(node)
  item.SelectEnable = true
  const isThere = node.x === target.x && node.y === target.y
  // The place that it leaves may have been out of sight.
  if (!isThere && node.opacity === 0) node.opacity = 255
  if (seconds === 0) node.position = target
  else if (!isThere) {
    item.SelectEnable = false
    const arrive = item.cpnCallFunc(() => {
      item.SelectEnable = true
    })
    runAction(node, sequence(moveTo(seconds, target).easing(backOut), arrive))
  }
  item.settleMarks(seconds)
  const { x, y } = GameTools.getMapPosByPosId(pos)
  item.UpdateZindex(x, y)
}
