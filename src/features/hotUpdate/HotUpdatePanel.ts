import type { Label, Node, ProgressBar } from '@/engine'
import { ComponentBase } from '@/framework/component'
import { HotUpdateManager } from './HotUpdateManager'

/** Shows how far the download is. It comes before any language has loaded, so its texts are its own. */
export class HotUpdatePanel extends ComponentBase {
  /** Nothing drives these two. */
  fileProgress!: ProgressBar
  fileLabel!: Label
  byteProgress!: ProgressBar
  byteLabel!: Label
  retryBtn!: Node

  override cpnEnable(): void {
    super.cpnEnable()
    this.showProgress(0)
    HotUpdateManager.getInstance().panel = this
  }

  override cpnDisable(): void {
    super.cpnDisable()
    HotUpdateManager.getInstance().panel = null
  }

  showProgress(fraction: number): void {
    this.byteProgress.progress = fraction
    this.byteLabel.text = `${Math.min(Math.max(Math.trunc(100 * fraction), 0), 100)} %`
  }

  OnRetryClick(): void {
    HotUpdateManager.getInstance().retry()
  }
}
