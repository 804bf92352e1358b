import type { Label, Node } from '@/engine'
import { BaseUI } from '../base'
import { UI } from '../manager'

/** Closing takes this many presses, so that it can't happen by accident. */
const PRESSES = 3

/** Tells developers of an error. */
export class ErrorMsgPanel extends BaseUI {
  LabContent!: Label
  BtnClose!: Node
  private _clickNum = 0

  static ShowView(content: string): void {
    UI.OpenUI('ErrorMsgPanel', content)
  }

  override onShow(para: [content: string]): void {
    super.onShow(para)
    this.LabContent.text = String(para[0])
  }

  OnCloseClick(): void {
    this._clickNum++
    if (this._clickNum >= PRESSES) this.close()
  }
}
