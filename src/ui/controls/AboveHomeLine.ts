import { GameTools } from '@/core/tools'
import { Component, screen, Widget } from '@/engine'

/** Keeps what is pinned to the foot of the screen clear of a tall phone's home line. */
export class AboveHomeLine extends Component {
  static override readonly copied: readonly string[] = ['bottom']

  /** The node's margin on phones without the line. */
  bottom = 0

  override onEnable(): void {
    screen.on('resize', this.lift, this)
    this.lift()
  }

  override onDisable(): void {
    screen.off('resize', this.lift, this)
  }

  private lift() {
    this.node.getComponent(Widget)!.bottom = this.bottom + GameTools.homeLineRoom()
  }
}
