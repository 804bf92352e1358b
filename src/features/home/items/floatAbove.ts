import { VirtualNode, VirtualNodeLayer } from '@/display/map'
import { type Node, type Point, point, Sprite } from '@/engine'
import type { BaseItem } from './BaseItem'

/** The top of the figure's picture, relative to the item's node. */
export function topOf({ ItemNode }: BaseItem): Point {
  const figure = ItemNode.children[0]
  const frame = figure?.getComponent(Sprite)?.spriteFrame
  if (!frame) return ItemNode.position
  // Pictures have empty space above lower figures.
  const { originalSize, offset, rect } = frame
  const top = originalSize.height * (0.5 - figure!.anchorY) + offset.y + rect.height / 2
  return point(ItemNode.x, ItemNode.y + figure!.y + top * figure!.scaleY)
}

/** Puts marks that lie in a layer over all items right above the item's figure, however high that is. */
export function floatAbove(item: BaseItem, ...marks: readonly (Node | null | undefined)[]): void {
  const tags = marks.flatMap(mark => mark?.getComponent(VirtualNodeLayer) ?? [])
  if (tags.length === 0) return
  const { x, y } = topOf(item)
  for (const tag of tags) Object.assign(tag, { offX: x, offY: y })
  item.getComponent(VirtualNode)?.RefreshVirtuaNode()
}
