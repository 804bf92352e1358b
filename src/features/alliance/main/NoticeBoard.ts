/*
 * Switches the notice between its short and its full form and sends an edited text to the server.
 * `SimpleNotice` holds the form, and `UpdateNotice` draws everything from it and from the stored
 * notice. An accepted edit goes into the store, from which the board is then redrawn.
 */
import { DATA } from '@/data'
import { OFFICER_RANK } from '@/data/alliance'
import type { Label, Node } from '@/engine'
import { ComponentBase } from '@/framework/component'
import { RequestId } from '@/net'
import { tip } from '@/ui'
import { Asker } from '@/ui/controls'
import type { EditableText } from '../info/EditableText'

/** How far the unfolded notice pushes the grid down. */
export const NOTICE_GROWTH = 363

/** The alliance's notice: two lines of it, or all of it, which officers may edit. */
export class NoticeBoard extends ComponentBase {
  AllianceNotice1!: Node
  AllianceNotice2!: Node
  LabNotice1!: Label
  fullText!: EditableText
  /** The grid below the notice. */
  FunctionNode!: Node

  private SimpleNotice = true
  private readonly asker = new Asker(this)

  UpdateNotice(): void {
    const { Notice = '', Rank = 0 } = DATA.UserData.Alliance
    this.AllianceNotice1.active = this.SimpleNotice
    this.AllianceNotice2.active = !this.SimpleNotice
    // Folded, the grid sits at 0; unfolded, at -363.
    this.FunctionNode.y = this.SimpleNotice ? 0 : -NOTICE_GROWTH
    this.fullText.show(Notice, Rank >= OFFICER_RANK)
    // Copies what `fullText` holds in its label, so `show` has to run first.
    this.LabNotice1.text = this.fullText.label.text
  }

  onShowNoticeEdit(): void {
    this.SimpleNotice = false
    this.UpdateNotice()
  }

  onHideNoticeEdit(): void {
    this.SimpleNotice = true
    this.UpdateNotice()
  }

  onEditSureClick(): void {
    const { Alliance } = DATA.UserData
    // Kept from the moment of the tap: what is stored on success is the text that was sent, even
    // if the box has changed since.
    const notice = this.fullText.box.text
    this.asker
      .send(RequestId.ALLIANCE_REVISE_NOTICE, { notice, allianceId: Alliance.Aid })
      .always(({ data }) => {
        if (!data?.allianceId) return
        tip('100336')
        Alliance.Notice = notice
      })
      .draw(({ data }) => {
        if (!data?.allianceId) return
        this.fullText.endEditing(notice)
        this.UpdateNotice()
      })
  }
}
