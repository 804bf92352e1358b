/*
 * Treats screen and world as one space: points pass through unchanged, no mask hides them, and a
 * node's centre needs no camera.
 */
import type { Point } from '../geometry/Point'
import type { Node } from '../node/Node'
import { ownRect, toWorld } from '../node/space'

export const seenAt = (_node: Node, point: Point): Point => point
export const insideMasks = (_node: Node, _point: Point): boolean => true

export function centerOnScreen(node: Node): Point {
  const box = ownRect(node)
  return toWorld(node, { x: box.x + box.width / 2, y: box.y + box.height / 2 })
}
