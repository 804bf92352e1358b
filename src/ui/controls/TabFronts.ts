import { type Node, Sprite, type SpriteFrame } from '@/engine'
import { Shares } from './Shares'

/**
 * The fronts of open tabs, which lie over the paper while the tabs themselves lie behind it. A tab that is hidden
 * takes its front along; those at the ends stand over a corner of the paper and look different.
 */
export class TabFronts extends Shares {
  static override readonly copied = [...Shares.copied, 'tabs', 'middle', 'first', 'last', 'only']

  /** The row of the tabs. */
  tabs!: Node
  middle: SpriteFrame | null = null
  first: SpriteFrame | null = null
  last: SpriteFrame | null = null
  only: SpriteFrame | null = null

  override onLoad(): void {
    this.tabs.on('child-switched', this.follow, this)
    this.follow()
  }

  private follow() {
    const fronts = this.node.children
    this.tabs.children.forEach((tab, place) => {
      fronts[place]!.active = tab.active
    })
    const shown = fronts.filter(front => front.active)
    shown.forEach((front, place) => {
      const isLast = place === shown.length - 1
      const frame = place === 0 ? (isLast ? this.only : this.first) : isLast ? this.last : this.middle
      const picture = front.find('open')?.getComponent(Sprite)
      if (!picture || !frame) return
      picture.spriteFrame = frame
      picture.node.height = frame.size.height
    })
  }
}
