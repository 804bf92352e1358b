/*
 * Checks the right to mail everyone and that both boxes are filled, then sends the mail once the
 * player has agreed.
 */
import { LOCAL } from '@/core/local'
import { AllianceAuthorityType } from '@/data/alliance'
import type { EditBox } from '@/engine'
import { service } from '@/framework/service'
import { RequestId } from '@/net'
import { BaseUI, tip } from '@/ui'
import { Asker } from '@/ui/controls'
import { confirm } from '../words'

/** An officer writes one mail, which the server delivers to every member. */
export class MailAllianceSendToAllPanel extends BaseUI {
  titleEditBox!: EditBox
  contentEditBox!: EditBox

  private readonly asker = new Asker(this)

  onClickSendToAllBtn(): void {
    if (!service('alliance').isHasPermission(AllianceAuthorityType.SendToAllMail)) return tip('mail_127018')
    if (!this.titleEditBox.text) return tip('mail_127013', LOCAL.getText('102249'))
    if (!this.contentEditBox.text) return tip('mail_127013', LOCAL.getText('107426'))
    confirm(this, 'mail_127012', '101036', this.onSureSendMail)
  }

  private onSureSendMail() {
    // The boxes are read after the player has agreed, so the mail carries their text of that
    // moment, not of the check.
    const mail = { title: this.titleEditBox.text, content: this.contentEditBox.text }
    this.asker
      .send(RequestId.ALLIANCE_SEND_TO_ALL_MAIL, mail)
      .always(reply => {
        reply.explain('mail_127017')
        // An answer may be `ok` and still bring no data. That counts as a failure here, and the
        // panel stays open with the text in it.
        if (reply.ok) tip(reply.data ? 'mail_127016' : 'mail_127017')
      })
      .draw(({ data }) => data && this.close())
  }
}
