import type { Mail } from '#/protocol/mail'
import { LOCAL } from '@/core/local'
import { MailType } from '@/data/mail'
import { UI } from '@/ui'
import { kindOf } from '../kinds'
import { LegacyReportPanel } from './LegacyReportPanel'
import { replayLegacy } from './replayLegacy'

/** The older panel for the mails of the scout list. Paging stays in it, and closing leads to that list. */
export class MailScoutDetailPanel extends LegacyReportPanel {
  protected override readonly captions = ['110045', '110053', '110049']

  override ReplayClick(): void {
    replayLegacy(this.mailData)
  }

  protected override canShow(): boolean {
    return true
  }

  protected override UnRead(): void {
    this.markShownRead()
  }

  protected override showBody(mail: Mail): void {
    if (kindOf(mail) === MailType.type_scout)
      this.showScouting(mail, ({ x, y }) => LOCAL.getText('112123', x, y))
  }

  protected override goBack(): void {
    UI.OpenUI('MailScoutPanel', this.mailData ?? undefined, this.mailDatas, null, this.mailDatas)
  }
}
