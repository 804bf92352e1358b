import { type Point, point, type Size } from '../geometry/Point'
import type { Node } from '../node/Node'

export type Axis = 'x' | 'y'

/**
 * Where a content stands behind its view, the content's parent. Offsets count from the start edges: how much is
 * hidden on the left and at the top. Works with any anchors.
 */
export class ScrollArea {
  private contentSize: Size
  private viewSize: Size

  constructor(readonly content: Node) {
    this.contentSize = content.size
    this.viewSize = this.view.size
  }

  get view(): Node {
    return this.content.parent!
  }

  get offset(): Point {
    const { content, view } = this
    return this.offsetWith(content.size, view.size)
  }

  /** May lie outside the range. */
  set offset(offset: Point) {
    const now = this.offset
    this.content.setPosition(this.content.x + now.x - offset.x, this.content.y + offset.y - now.y)
  }

  get end(): Point {
    const { content, view } = this
    return point(
      Math.max(0, content.width * content.scaleX - view.width),
      Math.max(0, content.height * content.scaleY - view.height),
    )
  }

  /** After a change of size: what stood at the start edges stands there again. */
  keepOffset(axes: readonly Axis[]): void {
    const before = this.offsetWith(this.contentSize, this.viewSize)
    this.contentSize = this.content.size
    this.viewSize = this.view.size
    const { offset } = this
    for (const axis of axes) offset[axis] = before[axis]
    this.offset = offset
  }

  private offsetWith(size: Size, viewSize: Size): Point {
    const { content, view } = this
    const left = content.x - content.anchorX * size.width * content.scaleX
    const top = content.y + (1 - content.anchorY) * size.height * content.scaleY
    return point(-view.anchorX * viewSize.width - left, top - (1 - view.anchorY) * viewSize.height)
  }
}
