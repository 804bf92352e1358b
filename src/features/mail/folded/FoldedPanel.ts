import type { Mail } from '#/protocol/mail'
import type { EntryList } from '@/ui/lists'
import { MailDetailPanel } from '../detail/MailDetailPanel'
import { groupOf } from '../kinds'

/** The base of the panels that list the mails of a folded row. The delete button removes all that is listed. */
export class FoldedPanel extends MailDetailPanel {
  list!: EntryList

  private group: Mail[] = []

  protected override ShowDetailData(mail: Mail): void {
    this.group = groupOf(mail)
    this.showGroup(this.group)
    this.list.scrollTo(0)
  }

  protected override mailsShown(): Mail[] {
    return this.group
  }

  /** The newest mail comes first. */
  protected showGroup(_group: Mail[]): void {}
}
