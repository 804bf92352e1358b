import { apply, boxAround, combine, identity, invert, type Matrix } from '../geometry/Matrix'
import { type Point, type Rect, rectContains, rectsMeet } from '../geometry/Point'
import type { Node } from '../node/Node'
import { ownRect, worldMatrix } from '../node/space'
import { cameraOf, screenToWorld } from '../render/Camera'
import { insideMasks, Mask } from '../render/Mask'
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

/** Where the screen shows a node now, for questions that come after it has moved or gone. */
export class Outline {
  /** From the screen into the node, and into each mask above it. */
  private readonly boxes: { inward: Matrix; box: Rect }[] = []

  private constructor(node: Node) {
    const view = cameraOf(node)?.viewMatrix ?? identity()
    for (let at: Node | null = node; at; at = at.parent) {
      if (at !== node && !at.getComponent(Mask)?.enabled) continue
      this.boxes.push({ inward: invert(combine(view, worldMatrix(at))), box: ownRect(at) })
    }
  }

  contains(point: Point): boolean {
    return this.boxes.every(({ inward, box }) => rectContains(box, apply(inward, point)))
  }

  /** Of all nodes that take touches at or near a point, topmost first. */
  static around(root: Node, point: Point, reach: number): [Node, Outline][] {
    const near = { x: point.x - reach, y: point.y - reach, width: 2 * reach, height: 2 * reach }
    const found: [Node, Outline][] = []
    const collect = (node: Node) => {
      if (!node.activeInHierarchy || !node.expectsTouches) return
      const { children } = node
      for (let i = children.length - 1; i >= 0; i--) collect(children[i]!)
      if (!takesTouches(node) || node.width === 0 || node.height === 0) return
      const outward = combine(cameraOf(node)?.viewMatrix ?? identity(), worldMatrix(node))
      if (outward.a * outward.d === outward.b * outward.c) return
      if (rectsMeet(boxAround(outward, ownRect(node)), near)) found.push([node, new Outline(node)])
    }
    collect(root)
    return found
  }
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
