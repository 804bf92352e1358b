import { VirtualNode, VirtualNodeLayer } from '@/display/map'
import { type Node, type Point, point, Sprite } from '@/engine'
import type { BaseItem } from './BaseItem'

/** How far a figure's picture reaches up from its place. */
export function heightOf(figure: Node): number {
  const frame = figure.getComponent(Sprite)?.spriteFrame
  if (!frame) return 0
  // Pictures have empty space above lower figures.
  const { originalSize, offset, rect } = frame
  const top = originalSize.height * (0.5 - figure.anchorY) + offset.y + rect.height / 2
  return figure.y + top * figure.scaleY
}

/** The top of the resting figure, relative to the item's node. The figure itself may hop just now. */
export function topOf(item: BaseItem): Point {
  const { x, y } = item.restPoint()
  return point(x, y + item.figureHeight)
}

/** On the right slope of the roof. Right above it they would hide the level of the building behind. */
const ASIDE = point(46, -34)

/** Where an item's marks stand: over its figure, or beside the top of a building that isn't selected. */
export function markPoint(item: BaseItem): Point {
  const { x, y } = topOf(item)
  return item.Width > 1 && !item.Holding ? point(x + ASIDE.x, y + ASIDE.y) : point(x, y)
}

/** Puts marks that lie in a layer over all items onto the item's figure, however high that is. */
export function floatAbove(item: BaseItem, ...marks: readonly (Node | null | undefined)[]): void {
  const tags = marks.flatMap(mark => mark?.getComponent(VirtualNodeLayer) ?? [])
  if (tags.length === 0) return
  const { x, y } = markPoint(item)
  for (const tag of tags) Object.assign(tag, { offX: x, offY: y })
  item.getComponent(VirtualNode)?.RefreshVirtuaNode()
}
