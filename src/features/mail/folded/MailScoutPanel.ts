import type { Mail } from '#/protocol/mail'
import { UI } from '@/ui'
import { markRead } from '../actions'
import { isUnread } from '../kinds'
import { FoldedPanel } from './FoldedPanel'
import { MailScoutItem } from './MailScoutItem'

/** Lists the scout mails of a tab, or its throne mails. A tap on one opens its report. */
export class MailScoutPanel extends FoldedPanel {
  protected override showGroup(group: Mail[]): void {
    this.list.show(group, MailScoutItem, (row, mail) =>
      row.init(mail, () => this.ScoutMailItemClick(mail, group)),
    )
  }

  private ScoutMailItemClick(mail: Mail, group: Mail[]) {
    if (isUnread(mail)) markRead([mail])
    this.close()
    UI.OpenUI('NBattleReportMail', mail, group, null, group)
  }
}
