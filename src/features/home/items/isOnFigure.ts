import { GameConst } from '@/core/const'
import { type Point, Sprite } from '@/engine'
import type { BaseItem } from './BaseItem'
import { topOf } from './floatAbove'

/** Roofs slope like the edges of cells. */
const SLOPE = GameConst.BH / GameConst.BW

/**
 * Whether a point of the map, above the item's cells or on them, touches its picture: as wide and high as that is, with
 * corners cut like a roof.
 */
export function isOnFigure(item: BaseItem, { x, y }: Point): boolean {
  const { node, ItemNode } = item
  const figure = ItemNode.children[0]
  const frame = figure?.getComponent(Sprite)?.spriteFrame
  if (!frame || node.opacity <= 1 || !ItemNode.active || ItemNode.opacity === 0) return false
  const top = topOf(item)
  const aside = Math.abs(x - node.x - top.x - frame.offset.x * figure!.scaleX)
  return aside <= (frame.rect.width / 2) * figure!.scaleX && y <= node.y + top.y - aside * SLOPE
}
