import type { Node } from '@/engine'

/** A node's turn in degrees, counter-clockwise. */
export const EngineCompat = {
  getRotation: (node: Node) => node.angle,
  setRotation(node: Node, angle: number) {
    node.angle = angle
  },
}
