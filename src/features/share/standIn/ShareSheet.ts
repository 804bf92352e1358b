import { LOCAL } from '@/core/local'
import type { Label } from '@/engine'
import { PlatformCommon } from '@/platform'
import { tip } from '@/ui'
import { AnsweringUI } from '@/ui/base'

/** Stands in for the phone's share sheet: the player takes the link and sends it himself. */
export class ShareSheet extends AnsweringUI {
  titleLabel!: Label
  linkLabel!: Label
  link = ''

  override onShow(para: [title: string, link: string, answer: (isSent: boolean) => void]): void {
    super.onShow(para)
    const [title, link = '', answer] = para
    this.link = link
    this.answer = answer
    this.titleLabel.text = title || LOCAL.getText('share_text_island')
    // The pairs that follow are too long to show.
    this.linkLabel.text = link.split('&')[0]!
  }

  copy(): void {
    PlatformCommon.setClipboardData({ data: this.link })
    tip('share_sheet_copied')
    this.agree()
  }
}
