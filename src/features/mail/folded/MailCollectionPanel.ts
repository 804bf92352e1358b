import type { Mail } from '#/protocol/mail'
import { markRead } from '../actions'
import { isUnread } from '../kinds'
import { FoldedPanel } from './FoldedPanel'
import { MailCollectionItem } from './MailCollectionItem'

/** Lists what the gathering marches brought home. Opening it marks all of them as read. */
export class MailCollectionPanel extends FoldedPanel {
  protected override readonly shareTip = '100100'

  protected override showGroup(group: Mail[]): void {
    // The rows go on showing what was new at the opening, until they are tapped.
    const fresh = new Set(group.filter(isUnread))
    this.list.show(group, MailCollectionItem, (row, mail) => row.init(mail, fresh))
    if (group[0] && isUnread(group[0])) markRead(group)
  }
}
