import type { Node } from '@/engine'
import { StoryPanel } from './StoryPanel'

/** Keeps taps off the island while a scene plays or a speech bubble waits. Whoever opens it closes it. */
export class NewGuideBlockPanel extends StoryPanel {
  nodeBg!: Node
  private callback: (() => void) | undefined

  override cpnLoad(): void {
    this.node.zIndex = -1
    this.cpnNodeOn(this.nodeBg, 'touch-end', () => this.callback?.(), this)
  }

  override onShow(para: [onTap?: { callback?: () => void }]): void {
    super.onShow(para)
    this.callback = para[0]?.callback
  }
}
