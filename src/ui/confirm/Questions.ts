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
 * While one question is open, others are dropped. Not so those to which the player can only agree: they wait for their
 * turn, and come again until they are answered, also when the scene changes under them.
 */
class Questions {
  private readonly forced: Question[] = []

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

  ShowForceConfirm(
    content: string,
    title: string,
    delegate: Question['delegate'],
    sureCallBack: Question['sureCallBack'],
    btnSureString = '',
  ): void {
    this.forced.push({ content, title, delegate, sureCallBack, btnSureString, forceConfirm: true })
    if (this.forced.length === 1) this.askForced()
  }

  answered(question: Question): void {
    const place = this.forced.indexOf(question)
    if (place >= 0) this.forced.splice(place, 1)
  }

  purge(): void {
    this.forced.length = 0
  }

  private open(question: Question) {
    const ui = service('ui')
    if (ui && !ui.isAsked('ConfirmPanel')) ui.OpenUI('ConfirmPanel', question)
  }

  private askForced() {
    const [question] = this.forced
    if (!question) return
    this.open(question)
    TimerWrap.setTimeout(() => this.askForced(), ASK_AGAIN)
  }
}

export const CONFIRM = singleton('confirm', () => new Questions())
