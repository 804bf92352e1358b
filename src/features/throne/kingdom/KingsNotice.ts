import { ThroneTitle } from '@/core/const/world'
import { LOCAL } from '@/core/local'
import { DATA } from '@/data'
import type { EditBox, Label, Node } from '@/engine'
import { ComponentBase } from '@/framework/component'
import { RequestId } from '@/net'
import { tip } from '@/ui'
import { Asker } from '@/ui/controls'

/** The king's notice: its beginning in a strip, and all of it on a sheet that folds out, where the king also writes. */
export class KingsNotice extends ComponentBase {
  noticeText1!: Label
  /** The sheet. */
  noticeNode2!: Node
  noticeText2!: Label
  noticeEditBtn!: Node
  noticeEditBox!: EditBox
  confirmNoticeNode!: Node

  private readonly asker = new Asker(this)
  private isEditing = false
  /** Shows in place of the stored notice until the server has answered. */
  private sent: string | undefined

  refresh(): void {
    const { Desc, Title } = DATA.UserData.ThroneData
    const isKing = Title === ThroneTitle.King
    const notice = this.sent ?? Desc
    this.isEditing &&= isKing
    this.noticeText2.text = notice || LOCAL.getText('kingdom_no_notice')
    this.noticeText1.text = this.noticeText2.text.replaceAll('\n', ' ')
    if (!this.isEditing) this.noticeEditBox.text = notice
    this.noticeEditBtn.active = isKing && !this.isEditing
    this.noticeText2.node.active = !this.isEditing
    this.noticeEditBox.node.active = this.confirmNoticeNode.active = this.isEditing
  }

  onShowNoticeBtnClick(): void {
    this.noticeNode2.active = !this.noticeNode2.active
  }

  onEditNoticeBtnClick(): void {
    this.setEditing(!this.asker.isWaiting)
  }

  onCancelEditNoticeClick(): void {
    this.setEditing(false)
  }

  onConfirmEditNoticeClick(): void {
    const desc = this.noticeEditBox.text
    if (desc.trim() === '') return tip('kingdom_066')
    this.sent = desc
    this.setEditing(false)
    this.asker
      .send(RequestId.THRONE_CHANGE_NOTICE, { desc })
      .always(({ ok }) => {
        this.sent = undefined
        if (ok) tip('kingdom_068')
      })
      .draw(() => this.refresh())
  }

  private setEditing(isEditing: boolean) {
    this.isEditing = isEditing
    this.refresh()
  }
}
