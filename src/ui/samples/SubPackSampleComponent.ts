/*
 * Shows a text on opening, a tip with the host's time at each one-second update, and answers a
 * message.
 */
import type { SubPackMsgs } from '@/core/const'
import { host, type Label } from '@/engine'
import { BaseUI } from '../base'
import { UI } from '../manager'

/** Shows how code that loads after the main package answers messages. */
export class SubPackSampleComponent extends BaseUI {
  label!: Label
  text = 'hello'

  override onShow(para: []): void {
    super.onShow(para)
    this.label.text = this.text
  }

  override cpnUpdate1000MS(): void {
    UI.ShowTips(`SubPackSampleComponent ${host().now()}`)
  }

  /**
   * The answer is written into the data of the message itself; the return value carries none of
   * it.
   */
  onFMessage_SUBPACK_SAMPLE({ data }: SubPackMsgs.Message<'SUBPACK_SAMPLE'>): boolean {
    data.other = ['a', 'b', 'c']
    return true
  }
}
