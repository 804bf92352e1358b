/*
 * Draws a battle mail from the report attached to it, or a scout mail from its own content, and
 * otherwise asks the server. The answer is put on the mail and the panel draws again, this time
 * taking the first branch of showBody.
 */
import type { Mail } from '#/protocol/mail'
import { MailType } from '@/data/mail'
import { RequestId } from '@/net'
import { Asker } from '@/ui/controls'
import { kindOf } from '../kinds'
import { placeLink } from '../places'
import { LegacyReportPanel, LINK } from './LegacyReportPanel'

/** The older panel for battle mails. A mail whose report it has to fetch goes on to the panel of its kind. */
export class MailBattlePanel extends LegacyReportPanel {
  protected override readonly captions = ['102343', '102344', '102345']
  private readonly asker = new Asker(this, () => this.mailData)

  protected override showBody(mail: Mail): void {
    const report = mail.reportContent
    if (report) {
      this.weizhiLabel.text = placeLink(LINK, '112026', report.pointStr)
      this.showReward(report.reward)
    } else if (kindOf(mail) === MailType.type_scout)
      this.showScouting(mail, place => placeLink(LINK, '112048', place))
    else this.fetchReport(mail)
  }

  private fetchReport(mail: Mail) {
    this.waiting.active = true
    this.asker.fetch(RequestId.MAIL_GETREPORT, { reportId: mail.reportId ?? 0 }).draw(({ data }) => {
      this.waiting.active = false
      // Without data, or once the panel is closed, the mail stays as it was, so drawing it again
      // sends a new request.
      if (!data || !this.isOpen) return
      mail.reportContent = data.reportStr
      this.ShowData()
    })
  }
}
