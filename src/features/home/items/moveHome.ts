import { GameTools } from '@/core/tools'
import { backOut, moveTo, runAction, sequence, stopAllActions } from '@/engine'
import type { BaseItem } from './BaseItem'
import { itemPoint } from './places'

const SECONDS = 0.3

/** Moves an item to the cell in its record. A held or merging item moves there once it is released. */
export function moveHome(item: BaseItem, pos: number, isSeen: boolean): void {
  item.OriginalPos = item.RealPos = pos
  if (!item.isTaken()) settleAt(item, pos, isSeen ? SECONDS : 0)
}

/** Assigns the cell to the item and moves its node there. A touch can still pick the item up on the way. */
export function settleAt(item: BaseItem, pos: number, seconds = SECONDS): void {
  const { node } = item
  const target = itemPoint(pos)
  item.Pos = item.OriginalPos = pos
  stopAllActions(node)
  // The pop of a merge may have been cut short.
  node.setScale(1)
  item.SelectEnable = true
  const isThere = node.x === target.x && node.y === target.y
  // The item may have been culled at its old position.
  if (!isThere && node.opacity === 0) node.opacity = 255
  if (seconds === 0) node.position = target
  else if (!isThere) {
    item.SelectEnable = false
    const arrive = item.cpnCallFunc(() => {
      item.SelectEnable = true
    })
    runAction(node, sequence(moveTo(seconds, target).easing(backOut), arrive))
  }
  const { x, y } = GameTools.getMapPosByPosId(pos)
  item.UpdateZindex(x, y)
}
