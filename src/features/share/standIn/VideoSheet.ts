import { LOCAL } from '@/core/local'
import type { Label } from '@/engine'
import { AnsweringUI } from '@/ui/base'

const SECONDS = 5

/** Stands in for a rewarded video. It closes by itself when it has been watched. */
export class VideoSheet extends AnsweringUI {
  countdown!: Label
  private left = 0

  override onShow(para: [answer: (isWatched: boolean) => void]): void {
    super.onShow(para)
    this.answer = para[0]
    this.count(SECONDS)
  }

  override cpnUpdate1000MS(): void {
    if (this.left === 1) this.agree()
    else this.count(this.left - 1)
  }

  private count(left: number) {
    this.left = left
    this.countdown.text = LOCAL.getText('video_sheet_left', left)
  }
}
