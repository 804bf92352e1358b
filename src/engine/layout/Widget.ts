import { boxAround, invert } from '../geometry/Matrix'
import { type Rect, rect } from '../geometry/Point'
import { Component } from '../node/Component'
import type { Node } from '../node/Node'
import { needsSettling, type Settler } from '../node/settling'
import { ownRect, worldMatrix } from '../node/space'
import { watchFields } from '../node/watchFields'
import { screen } from '../scene/screen'
import { depthOf } from './depthOf'

/** Widgets settle before texts and layouts, since they decide how much room those have. */
const RANK = 2e6

/**
 * Pins its node to the edges of the parent, or of the screen; two opposite edges stretch it. It aligns when it is
 * enabled and when a margin or a size changes, so in between the node is free to move. The node's scale doesn't
 * count: panels grow while they open.
 */
export class Widget extends Component implements Settler {
  static override readonly copied: readonly string[] = ['top', 'bottom', 'left', 'right', 'toScreen']

  static {
    watchFields(this, this.copied, widget => widget.align())
  }

  /** Margins from the edges; null leaves that edge alone. */
  top: number | null = null
  bottom: number | null = null
  left: number | null = null
  right: number | null = null
  /** Measures from the edges of the visible screen, wherever the parent stands. */
  toScreen = false

  private watched: Node | null = null
  private stretches = true

  get pinnedAcross(): boolean {
    return this.left !== null || this.right !== null
  }

  get pinnedUpright(): boolean {
    return this.top !== null || this.bottom !== null
  }

  /** Takes effect before anybody reads the node's size or place. */
  align(): void {
    if (!this.node) return
    this.stretches = true
    needsSettling(this)
  }

  override attached(): void {
    this.node.on('parent-changed', this.watchParent, this)
    this.node.on('size-changed', this.keepPlace, this)
    this.watchParent()
  }

  override onEnable(): void {
    screen.on('resize', this.align, this)
    this.align()
  }

  override onDisable(): void {
    screen.off('resize', this.align, this)
  }

  settleRank(): number {
    return RANK - depthOf(this.node)
  }

  settle(): void {
    const { node, top, bottom, left, right } = this
    if (this.removed || !this.enabled || !node.parent) return
    const area = this.toScreen ? screenSeenFrom(node.parent) : ownRect(node.parent)
    if (this.stretches) {
      const width = left !== null && right !== null ? area.width - left - right : node.width
      const height = top !== null && bottom !== null ? area.height - top - bottom : node.height
      node.setSize(width, height)
      this.stretches = false
    }
    const x = startOf(left, right, node.width, area.x, area.width)
    const y = startOf(bottom, top, node.height, area.y, area.height)
    node.setPosition(
      x === null ? node.x : x + node.anchorX * node.width,
      y === null ? node.y : y + node.anchorY * node.height,
    )
  }

  private watchParent() {
    this.watched?.off('size-changed', this.align, this)
    this.watched = this.node.parent
    this.watched?.on('size-changed', this.align, this)
    this.align()
  }

  /**
   * After other code resizes the node, such as a growing text, the widget only repositions it and doesn't stretch it.
   */
  private keepPlace() {
    needsSettling(this)
  }
}

/** Where a node of this length begins; between two margins that leave it more room, in their middle. */
function startOf(before: number | null, after: number | null, length: number, start: number, room: number) {
  if (before !== null && after !== null) return start + before + (room - before - after - length) / 2
  if (before !== null) return start + before
  return after === null ? null : start + room - after - length
}

function screenSeenFrom(node: Node): Rect {
  return boxAround(invert(worldMatrix(node)), rect(0, 0, screen.visible.width, screen.visible.height))
}
