/*
 * Shows one question at a time and passes the player's answer to whoever asked. `onShow` keeps the
 * question and sets up texts, buttons and price from it; the click handlers then read the kept
 * question, choose its callback and leave the rest to `answer`.
 */
import { LOCAL } from '@/core/local'
import type { ButtonLooks, Label, Node, RichText, SpriteFrame, Toggle } from '@/engine'
import { ErrorUtils } from '@/framework/errors'
import { BaseUI } from '../base'
import type { KeyButton } from '../controls'
import { UI } from '../manager'
import { CONFIRM, type Question } from './Questions'

/** The confirmation dialog. It closes before calling back, so that a callback can open the next one. */
export class ConfirmPanel extends BaseUI {
  LabTitle!: Label
  LabContent!: Label
  richTextContent!: RichText
  BtnClose!: Node
  BtnCancle!: Node
  LabBtnCancle!: Label
  BtnSure!: Node
  LabBtnSure!: Label
  sureBtnResIcon!: Node
  sureBtnResCnt!: Label
  sureKey!: KeyButton
  /** The OK button's faces with a price in gold and without one. */
  sureFaces!: Record<'paid' | 'free', ButtonLooks<SpriteFrame>>
  MarkToggle!: Toggle
  private question: Question = { content: '' }

  override onShow(para: [question?: Question]): void {
    super.onShow(para)
    const [question] = para
    // `renew` passes an empty list when the panel has no arguments; the dialog then stays as it
    // is.
    if (!question) return
    this.question = question
    const { content, title, gold = 0 } = question
    const text = question.useRichText ? this.richTextContent : this.LabContent
    this.richTextContent.node.active = text === this.richTextContent
    this.LabContent.node.active = text === this.LabContent
    text.text = content
    // An empty title, which `ShowView` passes by default, also gets the standard text.
    this.LabTitle.text = title || LOCAL.getText('100127')
    if (question.btnSureString) this.LabBtnSure.text = question.btnSureString
    if (question.btnCancleString) this.LabBtnCancle.text = question.btnCancleString
    this.BtnCancle.active = !!question.cancelCallBack
    this.MarkToggle.node.active = !!question.showMark
    this.BtnClose.active = !question.forceConfirm
    if (question.swapBtnPos) this.BtnCancle.siblingIndex = this.BtnSure.siblingIndex
    // Without a price below it, the label can use the whole button.
    if (gold <= 0) this.LabBtnSure.fontSize = this.LabBtnCancle.fontSize
    // A price of 300 shows the icon, "300" and the paid faces. A missing price counts as 0 and
    // gives the free ones.
    this.sureBtnResIcon.active = gold > 0
    this.sureBtnResCnt.node.active = gold > 0
    this.sureBtnResCnt.text = String(gold)
    this.sureKey.repaint(this.sureFaces[gold > 0 ? 'paid' : 'free'])
  }

  OnSureClick(): void {
    // A tick on a hidden check box doesn't count.
    const isMarked = this.MarkToggle.node.active && this.MarkToggle.isChecked
    this.answer('OnSureClick', this.question.sureCallBack, isMarked)
  }

  OnCancelClick(): void {
    this.answer('OnCancelClick', this.question.cancelCallBack)
  }

  OnCloseClick(): void {
    const { closeWithCancelCallback, cancelCallBack } = this.question
    // `ask` sets this flag unless told otherwise, so closing normally counts as cancelling.
    this.answer('OnCloseClick', closeWithCancelCallback ? cancelCallBack : null)
  }

  private answer(
    handler: string,
    callback: ((isMarked: boolean) => void) | null | undefined,
    isMarked = false,
  ) {
    const { delegate } = this.question
    const record = this.getError('', handler)
    // Must get the same object that was opened, since the list of urgent questions is compared by
    // identity. One that stayed in the list would soon be opened again.
    CONFIRM.answered(this.question)
    UI.CloseUI('ConfirmPanel')
    if (!delegate) return
    try {
      // The delegate becomes `this`, so askers can pass a plain method such as `this.buy`. An
      // error thrown in it ends here as a report.
      callback?.call(delegate, isMarked)
    } catch (error) {
      record.errMsgInfo = String(error)
      record.customInfo = `${this.LabContent.text}:${this.LabTitle.text}`
      ErrorUtils.errorMessage(record)
    }
  }
}
