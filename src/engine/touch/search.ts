import { apply, invert } from '../geometry/Matrix'
import { type Point, rectContains } from '../geometry/Point'
import type { Node } from '../node/Node'
import { ownRect, worldMatrix } from '../node/space'
import { screenToWorld } from '../render/Camera'
import { insideMasks } from '../render/Mask'
import { mayTakeTouches, takesTouches } from './interest'

/** The nodes that own a touch landing here, topmost first: several where the upper ones don't swallow touches. */
export function findOwners(root: Node, point: Point): Node[] {
  const owners: Node[] = []
  search(root, point, owners)
  return owners
}

/** Returns true when nothing beneath the found owners gets the touch. */
function search(node: Node, point: Point, owners: Node[]): boolean {
  if (!node.activeInHierarchy || !node.expectsTouches) return false
  const children = node.children
  for (let i = children.length - 1; i >= 0; i--) if (search(children[i]!, point, owners)) return true
  if (takesTouches(node) && covers(node, point)) {
    owners.push(node)
    return node.swallowsTouches
  }
  node.expectsTouches = mayTakeTouches(node) || children.some(child => child.expectsTouches)
  return false
}

/** Whether a point of the screen lies on the node, cut by masks and seen through the camera that draws it. */
export function covers(node: Node, point: Point): boolean {
  const inWorld = screenToWorld(node, point)
  const local = onNode(node, inWorld)
  return local !== null && rectContains(ownRect(node), local) && insideMasks(node, inWorld)
}

/** A point of the screen relative to the node's anchor; none on a node that is scaled or sized to nothing. */
export const pointOn = (node: Node, point: Point): Point | null => onNode(node, screenToWorld(node, point))

function onNode(node: Node, inWorld: Point): Point | null {
  if (node.width === 0 || node.height === 0) return null
  const matrix = worldMatrix(node)
  return matrix.a * matrix.d === matrix.b * matrix.c ? null : apply(invert(matrix), inWorld)
}
