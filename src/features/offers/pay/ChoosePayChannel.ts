import type { Node } from '@/engine'
import { BaseUI } from '@/ui'

export interface ChannelChoice {
  /** Without one nobody is called back. */
  delegate?: object
  sureCallBack?(channel: string): void
  cancelCallBack?(): void
  /** The channels to offer, by the names of their buttons. */
  showArr: readonly string[]
}

/** Asks a player on Android which provider takes his payment. */
export class ChoosePayChannel extends BaseUI {
  choosePanel!: Node
  private choice: ChannelChoice | undefined

  override onShow(para: [choice?: ChannelChoice]): void {
    super.onShow(para)
    this.choice = para[0]
    for (const button of this.choosePanel.children)
      button.active = !!this.choice?.showArr.includes(button.name)
  }

  OnChooseClick(_: unknown, channel: string): void {
    this.answer('OnSureClick', choice => choice.sureCallBack?.call(choice.delegate, channel))
  }

  OnCloseClick(): void {
    this.answer('OnCloseClick', choice => choice.cancelCallBack?.call(choice.delegate))
  }

  private answer(handler: string, callBack: (choice: ChannelChoice) => void) {
    const { choice } = this
    this.choice = undefined
    if (choice?.delegate) this.functionCall(handler, () => callBack(choice))
    this.close()
  }
}
