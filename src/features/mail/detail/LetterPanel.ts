import type { Mail } from '#/protocol/mail'
import { GameTools } from '@/core/tools'
import type { Label, ScrollView } from '@/engine'
import { MailDetailPanel } from './MailDetailPanel'

/** What the two panels for written mails share: title, time and text. */
export class LetterPanel extends MailDetailPanel {
  scrollview!: ScrollView
  tittleLabel!: Label
  timeLabel!: Label
  contentLabel!: Label

  protected drawLetter({ title = '', sendTime, content }: Mail, text = content ?? ''): void {
    this.tittleLabel.text = title
    this.timeLabel.text = GameTools.GetTimeShow(sendTime)
    // The server's templates write a line break as a backslash and an "n".
    this.contentLabel.text = text.replaceAll('\\n', '\n')
    this.scrollview.scrollToTop()
  }
}
