import type { EditBox } from '@/engine'
import { RequestId } from '@/net'
import { BaseUI } from '@/ui/base'
import { Asker } from '@/ui/controls'

/** Asks another player for his friendship, with a few words. A refusal leaves it open for another try. */
export class AddFriendContentPanel extends BaseUI {
  input!: EditBox

  private readonly asker = new Asker(this)
  private uid = ''

  override onShow(para: [uid: string]): void {
    super.onShow(para)
    this.uid = para[0]
  }

  Click(): void {
    this.asker
      .send(RequestId.AddFriending, { uid: this.uid, content: this.input.text })
      .draw(({ ok }) => ok && this.close())
  }
}
