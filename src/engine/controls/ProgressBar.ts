import { Component } from '../node/Component'
import { type Sprite, SpriteType } from '../render/Sprite'

/** Shows a share by the length of a picture, or by how much of a filled one is seen. */
export class ProgressBar extends Component {
  static override readonly copied = ['bar', 'totalLength', 'reverse', 'progress']

  bar: Sprite | null = null
  /** The length of the full bar; 0 takes the length that the bar has at first. */
  totalLength = 0
  /** Grows from right to left. */
  reverse = false
  private _progress = 0

  /** Kept as set; what is drawn stays between 0 and 1. */
  get progress(): number {
    return this._progress
  }

  set progress(progress: number) {
    this._progress = progress
    if (this.node) this.draw()
  }

  override onLoad(): void {
    this.draw()
  }

  private draw() {
    const { bar, reverse } = this
    if (!bar) return
    const share = Math.min(Math.max(this._progress || 0, 0), 1)
    if (bar.type === SpriteType.Filled) {
      bar.fillRange = reverse ? -share : share
      return
    }
    const { node } = bar
    this.totalLength ||= node.width
    const width = share * this.totalLength
    // The end that it grows from stays where it is, whatever the anchor.
    const fixed = reverse ? 1 : 0
    node.x += (node.anchorX - fixed) * (width - node.width)
    node.width = width
  }
}
