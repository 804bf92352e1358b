import type { Node } from '../node/Node'

/** How many nodes stand above this one. */
export function depthOf(node: Node): number {
  let depth = 0
  for (let above = node.parent; above; above = above.parent) depth++
  return depth
}
