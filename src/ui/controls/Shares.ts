/*
 * Lays out a node's active children side by side, and again whenever its size or the set of shown
 * children changes.
 */
import { Component } from '@/engine'

/** Gives each active child an equal share of the node's width. */
export class Shares extends Component {
  static override readonly copied: readonly string[] = ['gap']

  gap = 0

  override attached(): void {
    const { node } = this
    for (const event of ['size-changed', 'child-added', 'child-removed', 'child-switched'])
      node.on(event, this.share, this)
    this.share()
  }

  protected share(): void {
    const { node, gap } = this
    const children = node.children.filter(child => child.active)
    const { width, anchorX } = node
    // Width 320 with gap 10 and three children gives (320 - 20) / 3 = 100 each.
    const each = (width - gap * (children.length - 1)) / children.length
    children.forEach((child, place) => {
      child.width = each
      // With all anchors at 0.5, the second of those lands at 110 + 50 - 160 = 0.
      child.x = place * (each + gap) + child.anchorX * each - anchorX * width
    })
  }
}
