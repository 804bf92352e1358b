import type { Node } from '@/engine'
import { UI } from '@/ui'

export const BUILD_BAR = 'BuildingListPanel'

export const isWithin = (node: Node | null, above: Node): boolean =>
  node !== null && (node === above || isWithin(node.parent, above))

/** Whether a popup lies over the node. The build bar is the one popup that leaves island and main screen usable. */
export function isCovered(node: Node): boolean {
  const popup = UI.popLayer.children.findLast(one => one.active)
  return popup !== undefined && popup.name !== BUILD_BAR && !isWithin(node, popup)
}
