import { TimerWrap } from '@/framework/component'
import { service, singleton } from '@/framework/service'

declare module '@/framework/service' {
  interface Services {
    confirm: Questions
  }
}

/** What the confirm dialog is opened with. Without a `delegate` nobody is called back. */
export interface Question {
  content: string
  /** Empty for the default title. */
  title?: string
  delegate?: object | null
  /** Receives whether the check box is ticked. */
  sureCallBack?: ((isMarked?: any) => void) | null
  /** The dialog shows a cancel button only when this is set. */
  cancelCallBack?: (() => void) | null
  btnSureString?: string
  btnCancleString?: string
  showMark?: boolean
  /** The player can only agree. */
  forceConfirm?: boolean
  useRichText?: boolean
  /** Puts the confirm button first. */
  swapBtnPos?: boolean
  /** The gold price shown on the confirm button. */
  gold?: number
  /** Whether the close button, too, calls `cancelCallBack`; `ask` takes it for granted. */
  closeWithCancelCallback?: boolean
}

const ASK_AGAIN = 500

/**
 * Asks the player:
 *
 *     CONFIRM.ShowView(LOCAL.getText('100035'), '', this, this.buy)
 *     CONFIRM.ask({ content, delegate: this, sureCallBack: this.buy, gold: price })
 *
 * While one question is open, others are dropped. Only the dialog's buttons call back: the back key or a change of
 * scene closes it without a word.
 */
class Questions {
  /** Those without which the player would be stuck. */
  private urgent: Question[] = []
  /** The last one that has opened. */
  private shown: Question | undefined

  ask(question: Question): void {
    this.open({ closeWithCancelCallback: true, ...question })
  }

  ShowView(
    content: string,
    title = '',
    delegate: Question['delegate'] = null,
    sureCallBack: Question['sureCallBack'] = null,
  ): void {
    this.ask({ content, title, delegate, sureCallBack })
  }

  /** Understands colours: `<color=#ff0000>`. */
  ShowViewByRichText(
    content: string,
    title = '',
    delegate: Question['delegate'] = null,
    sureCallBack: Question['sureCallBack'] = null,
  ): void {
    this.ask({ content, useRichText: true, title, delegate, sureCallBack })
  }

  /** The player can only agree. */
  ShowForceConfirm(
    content: string,
    title: string,
    delegate: Question['delegate'],
    sureCallBack: Question['sureCallBack'],
  ): void {
    this.open({ content, title, delegate, sureCallBack, forceConfirm: true })
  }

  /**
   * For a question without which the player would be stuck: it waits for its turn, and stays until he has answered. The
   * same words again are the same question.
   */
  insist(question: Question): void {
    const urgent = { closeWithCancelCallback: true, ...question }
    const same = this.urgent.find(({ content }) => content === urgent.content)
    if (same) return void Object.assign(same, urgent)
    this.urgent.push(urgent)
    this.repeat(urgent)
  }

  /** Takes back what this delegate has asked, and no other question. */
  withdraw(delegate: object): void {
    this.urgent = this.urgent.filter(question => question.delegate !== delegate)
    if (this.shown?.delegate === delegate) service('ui')?.CloseUI('ConfirmPanel')
  }

  answered(question: Question): void {
    this.urgent = this.urgent.filter(one => one !== question)
  }

  purge(): void {
    this.urgent = []
    this.shown = undefined
  }

  private repeat(question: Question) {
    if (!this.urgent.includes(question)) return
    this.open(question)
    TimerWrap.setTimeout(() => this.repeat(question), ASK_AGAIN)
  }

  private open(question: Question) {
    const ui = service('ui')
    if (!ui || ui.isAsked('ConfirmPanel')) return
    this.shown = question
    ui.OpenUI('ConfirmPanel', question)
  }
}

export const CONFIRM = singleton('confirm', () => new Questions())
