import { LOCAL } from '@/core/local'
import { type Button, type EditBox, host } from '@/engine'
import { ComponentBase } from '@/framework/component'
import { UI } from '@/ui'

const PAUSE_MS = 5000

/** Where a composer's text goes. */
export interface Addressee {
  /** False refuses the press; the addressee has said why. */
  mayWrite?(): boolean
  /** False without a connection. */
  deliver(text: string): boolean
}

/** The input and the send button. After each message the button rests for a while. */
export class Composer extends ComponentBase {
  editBox!: EditBox
  sendButton!: Button

  private addressee: Addressee | undefined
  private pausedUntil = 0

  writeTo(addressee: Addressee): void {
    this.addressee = addressee
  }

  override cpnUpdate100MS(): void {
    this.sendButton.interactable = this.canSend
  }

  onSendMsg(): void {
    const { addressee, editBox } = this
    if (!addressee || !this.canSend || addressee.mayWrite?.() === false || editBox.text === '') return
    // The text stays in the input, to be sent when the connection is back.
    if (!addressee.deliver(editBox.text)) return UI.ShowTips(LOCAL.getText('chat_offline'))
    editBox.text = ''
    this.pausedUntil = host().now() + PAUSE_MS
  }

  private get canSend(): boolean {
    return host().now() >= this.pausedUntil
  }
}
