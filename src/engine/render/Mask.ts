import { type Point, rectContains } from '../geometry/Point'
import type { Node } from '../node/Node'
import { ownRect, toLocal } from '../node/space'
import { watchFields } from '../node/watchFields'
import { RenderComponent } from './RenderComponent'

export enum MaskType {
  Rectangle = 0,
  /** Touches all four sides of the node: a circle on a square node. */
  Ellipse = 1,
}

/** Shows its node, and all below it, only within the node's own box; outside there are no touches either. */
export class Mask extends RenderComponent {
  static override readonly copied: readonly string[] = ['type']

  static {
    watchFields(this, this.copied, mask => mask.redraw())
  }

  type = MaskType.Rectangle

  /** `p` is relative to the node's anchor. */
  contains(p: Point): boolean {
    const box = ownRect(this.node)
    if (!rectContains(box, p)) return false
    if (this.type === MaskType.Rectangle) return true
    const x = (p.x - box.x) / box.width - 0.5
    const y = (p.y - box.y) / box.height - 0.5
    return x * x + y * y <= 0.25
  }
}

/** Whether the masks on the node and above it leave a point of its world visible. */
export function insideMasks(node: Node, inWorld: Point): boolean {
  for (let above: Node | null = node; above; above = above.parent) {
    const mask = above.getComponent(Mask)
    if (mask?.enabled && !mask.contains(toLocal(above, inWorld))) return false
  }
  return true
}
