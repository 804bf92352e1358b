import { Component } from '../node/Component'
import type { Node } from '../node/Node'
import { needsSettling, type Settler } from '../node/settling'
import { watchFields } from '../node/watchFields'
import { depthOf } from './depthOf'
import { Widget } from './Widget'

export enum LayoutType {
  /** One row; the children keep their height in it. */
  Horizontal = 0,
  /** One column; the children keep their place across it. */
  Vertical = 1,
  /** Rows as long as the node is wide. */
  Grid = 2,
}

interface Row {
  children: Node[]
  width: number
  height: number
}

const SETTINGS = [
  'type',
  'paddingLeft',
  'paddingRight',
  'paddingTop',
  'paddingBottom',
  'spacingX',
  'spacingY',
  'fitWidth',
  'fitHeight',
  'centred',
  'spread',
]

/**
 * Lines up the active children in their drawing order, from the upper left corner, by their unscaled sizes. It
 * moves them only after one of them came, went or changed its size or order; in between, code and actions may.
 */
export class Layout extends Component implements Settler {
  /** A copy leaves its children where the original has them, as long as nothing changes among them. */
  static override readonly copied: readonly string[] = [...SETTINGS, 'stale']

  static {
    watchFields(this, SETTINGS, layout => layout.refresh())
  }

  type = LayoutType.Horizontal
  paddingLeft = 0
  paddingRight = 0
  paddingTop = 0
  paddingBottom = 0
  spacingX = 0
  spacingY = 0
  /** The node takes the size that its children need; a grid only the height. Across a row this centres them. */
  fitWidth = false
  fitHeight = false
  /** Puts each row of a grid into the middle. */
  centred = false
  /** Shares the height that rows leave over among the gaps between them, above and below. */
  spread = false

  private stale = true
  private fitting = false

  override attached(): void {
    const { node } = this
    node.on('child-added', this.watch, this)
    node.on('child-removed', this.unwatch, this)
    node.on('child-switched', this.refresh, this)
    node.on('children-reordered', this.refresh, this)
    node.on('size-changed', this.resized, this)
    for (const child of node.children) this.watch(child)
    this.refresh()
  }

  override onEnable(): void {
    if (this.stale) needsSettling(this)
  }

  /** Inner layouts first. */
  settleRank(): number {
    return depthOf(this.node)
  }

  settle(): void {
    if (this.removed || !this.enabled || !this.stale) return
    this.stale = false
    const rows = this.rows()
    const width = Math.max(0, ...rows.map(row => row.width))
    const height = rows.reduce((sum, row) => sum + row.height, this.spacingY * Math.max(0, rows.length - 1))
    this.fit(width, height)
    const left = this.node.height - this.paddingTop - this.paddingBottom - height
    this.place(rows, width, this.spread ? left / (rows.length + 1) : 0)
  }

  private watch(child: Node) {
    child.on('size-changed', this.refresh, this)
    this.refresh()
  }

  private unwatch(child: Node) {
    child.off('size-changed', this.refresh, this)
    this.refresh()
  }

  private resized() {
    if (!this.fitting) this.refresh()
  }

  private refresh() {
    if (!this.node) return
    this.stale = true
    needsSettling(this)
  }

  private rows(): Row[] {
    const { type, spacingX } = this
    const room = this.node.width - this.paddingLeft - this.paddingRight
    const rows: Row[] = []
    for (const child of this.node.children) {
      const pins = child.getComponent(Widget)
      const widget = pins?.enabled ? pins : null
      if (!child.active || (widget && this.isPinned(widget))) continue
      // A child stretched to the node's size does not contribute to that size.
      const width = widget?.pinnedAcross ? 0 : child.width
      const height = widget?.pinnedUpright ? 0 : child.height
      const row = rows.at(-1)
      const longer = row ? row.width + spacingX + width : 0
      if (!row || type === LayoutType.Vertical || (type === LayoutType.Grid && longer > room))
        rows.push({ children: [child], width, height })
      else {
        row.children.push(child)
        row.width = longer
        row.height = Math.max(row.height, height)
      }
    }
    return rows
  }

  /** A widget that pins a child along the rows keeps it out of them: a background, or a mark in the corner. */
  private isPinned(widget: Widget) {
    return (
      (this.type !== LayoutType.Vertical && widget.pinnedAcross) ||
      (this.type !== LayoutType.Horizontal && widget.pinnedUpright)
    )
  }

  private fit(width: number, height: number) {
    const { node } = this
    this.fitting = true
    node.setSize(
      this.fitWidth && this.type !== LayoutType.Grid
        ? width + this.paddingLeft + this.paddingRight
        : node.width,
      this.fitHeight ? height + this.paddingTop + this.paddingBottom : node.height,
    )
    this.fitting = false
  }

  private place(rows: readonly Row[], width: number, apart: number) {
    const { node, type } = this
    const left = this.paddingLeft - node.anchorX * node.width
    let top = (1 - node.anchorY) * node.height - this.paddingTop - apart
    const room = node.width - this.paddingLeft - this.paddingRight
    for (const row of rows) {
      let x = left + (this.centred ? (room - row.width) / 2 : 0)
      for (const child of row.children) {
        if (type === LayoutType.Vertical) x = left + (width - child.width) / 2
        const middle = top - row.height / 2
        child.setPosition(
          type !== LayoutType.Vertical || this.fitWidth ? x + child.anchorX * child.width : child.x,
          type !== LayoutType.Horizontal || this.fitHeight
            ? middle + (child.anchorY - 0.5) * child.height
            : child.y,
        )
        x += child.width + this.spacingX
      }
      top -= row.height + this.spacingY + apart
    }
  }
}
