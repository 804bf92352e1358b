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
  private isKing = false
  private isEditing = false
  /** Shows in place of the stored notice until the server has answered. */
  private sent: string | undefined

  /** Only the king writes. What he was writing stays when the panel is drawn anew. */
  open(isKing: boolean): void {
    this.isKing = isKing
    this.setEditing(isKing && this.isEditing)
  }

  refresh(): void {
    const notice = this.sent ?? DATA.UserData.ThroneData.Desc
    this.noticeText2.text = notice
    this.noticeText1.text = notice.replaceAll('\n', ' ')
    if (!this.isEditing) this.noticeEditBox.text = notice
  }

  onShowNoticeBtnClick(): void {
    this.noticeNode2.active = !this.noticeNode2.active
  }

  onEditNoticeBtnClick(): void {
    if (!this.asker.holdsBackAll()) this.setEditing(true)
  }

  onCancelEditNoticeClick(): void {
    this.setEditing(false)
  }

  onConfirmEditNoticeClick(): void {
    const desc = this.noticeEditBox.text
    if (desc === '') return tip('kingdom_066')
    this.sent = desc
    this.setEditing(false)
    this.refresh()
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
    this.noticeEditBtn.active = this.isKing && !isEditing
    this.noticeText2.node.active = !isEditing
    this.noticeEditBox.node.active = this.confirmNoticeNode.active = isEditing
  }
}
