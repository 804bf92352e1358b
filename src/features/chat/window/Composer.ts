import { CHAT_PAUSE } from '@/core/const/chat'
import { type Button, type EditBox, host } from '@/engine'
import { ComponentBase } from '@/framework/component'
import { tip } from '@/ui'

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

  private pausedUntil = 0
  private addressee: Addressee | undefined

  writeTo(addressee: Addressee): void {
    this.addressee = addressee
  }

  override cpnEnable(): void {
    this.cpnNodeOn(this.editBox.node, 'text-changed', this.cpnUpdate100MS, this)
  }

  override cpnDisable(): void {
    this.cpnNodeOff('text-changed', this.cpnUpdate100MS, this)
  }

  override cpnUpdate100MS(): void {
    this.sendButton.interactable = this.canSend && this.editBox.text !== ''
  }

  onSendMsg(): void {
    const { addressee, editBox } = this
    if (!addressee || !this.canSend || addressee.mayWrite?.() === false || editBox.text === '') return
    // The text stays in the input, to be sent when the connection is back.
    if (!addressee.deliver(editBox.text)) return tip('chat_offline')
    editBox.text = ''
    this.pausedUntil = host().now() + CHAT_PAUSE
  }

  private get canSend(): boolean {
    return host().now() >= this.pausedUntil
  }
}
