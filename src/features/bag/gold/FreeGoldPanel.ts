/*
 * Offers up to two ways to gold and runs the one tapped. The caller passes both as functions, so
 * the panel knows nothing of videos or shops; a way that is null hides its button.
 */
import { LOCAL } from '@/core/local'
import type { Label, Node } from '@/engine'
import { BaseUI } from '@/ui/base'

type Way = (() => void) | null

/** The player lacks gold: he can watch a video for some, or buy more. */
export class FreeGoldPanel extends BaseUI {
  titleLabel!: Label
  watchBtn!: Node
  moreBtn!: Node
  private watch: Way = null
  private more: Way = null

  override onShow(para: [watch?: Way, more?: Way, titleId?: string]): void {
    super.onShow(para)
    this.watch = para[0] ?? null
    this.more = para[1] ?? null
    if (para[2]) this.titleLabel.text = LOCAL.getText(para[2])
    this.watchBtn.active = this.watch !== null
    this.moreBtn.active = this.more !== null
  }

  watchVideoClick(): void {
    // Closes first, so that whatever the function opens comes after this panel is gone.
    this.close()
    this.watch?.()
  }

  OnMoreClick(): void {
    this.close()
    this.more?.()
  }
}
