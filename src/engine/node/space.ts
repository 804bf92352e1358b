import { apply, boxAround, combine, identity, invert, type Matrix } from '../geometry/Matrix'
import { type Point, type Rect, unionOf } from '../geometry/Point'
import type { Node } from './Node'

/** From a node's own space, whose origin is its anchor point, to its parent's. */
export function localMatrix(node: Node): Matrix {
  const turn = (node.angle * Math.PI) / 180
  const cos = node.angle === 0 ? 1 : Math.cos(turn)
  const sin = node.angle === 0 ? 0 : Math.sin(turn)
  return {
    a: cos * node.scaleX,
    b: sin * node.scaleX,
    c: -sin * node.scaleY,
    d: cos * node.scaleY,
    tx: node.x,
    ty: node.y,
  }
}

export function worldMatrix(node: Node): Matrix {
  let matrix = localMatrix(node)
  for (let above = node.parent; above; above = above.parent) matrix = combine(localMatrix(above), matrix)
  return matrix
}

/** A point relative to the node's anchor, seen from the world (origin lower left). */
export const toWorld = (node: Node, p: Point): Point => apply(worldMatrix(node), p)

/** A point of the world, relative to the node's anchor. */
export const toLocal = (node: Node, p: Point): Point => apply(invert(worldMatrix(node)), p)

/** The node's own rectangle relative to its anchor. */
export const ownRect = (node: Node): Rect => ({
  x: -node.anchorX * node.width,
  y: -node.anchorY * node.height,
  width: node.width,
  height: node.height,
})

/** The upright box around the node in its parent's space. */
export const boxInParent = (node: Node): Rect => boxAround(localMatrix(node), ownRect(node))

/** The upright box around the node and all active nodes below it, in world space. */
export function worldBox(node: Node): Rect {
  const above = node.parent ? worldMatrix(node.parent) : identity()
  return boxBelow(node, above)
}

function boxBelow(node: Node, above: Matrix): Rect {
  const matrix = combine(above, localMatrix(node))
  let box = boxAround(matrix, ownRect(node))
  for (const child of node.children) if (child.active) box = unionOf(box, boxBelow(child, matrix))
  return box
}
