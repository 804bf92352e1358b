import type { Node } from './Node'
import type { Placed } from './Placed'

/** What the renderer has to bring up to date on a node. */
export const Change = {
  /** Position, scale or angle. */
  Place: 1,
  /** Opacity, colour or activity. */
  Look: 2,
  /** Children came, went or changed their order. */
  Children: 4,
  /** A component that draws came, went, or shows something else. */
  Content: 8,
  /** Size or anchor. */
  Size: 16,
  All: 31,
} as const

/**
 * Nodes that changed since the last picture. Only nodes that a renderer has taken up (`mirror` set) enter, so
 * that a headless client pays nothing.
 */
export const changedNodes: Node[] = []

export function markChanged(node: Placed, change: number): void {
  if (node.mirror === undefined) return
  if (node.changes === 0) changedNodes.push(node as Node)
  node.changes |= change
}
