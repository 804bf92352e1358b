/*
 * Shows the character to be deleted, asks once more in a confirm panel, and then sends the
 * deletion. After a success, the event makes `ChooseServerPanel` fetch its list again, so this
 * panel never edits the list itself.
 */
import { EventId } from '@/core/const'
import { DeleteResult } from '@/core/const/account'
import { LOCAL } from '@/core/local'
import { DATA } from '@/data'
import type { ServerData } from '@/data/player/ServerData'
import { EVENT } from '@/framework/events'
import { NET, RequestId } from '@/net'
import { StoredOrders } from '@/platform'
import { BaseUI, tip, UI } from '@/ui'
import { Asker } from '@/ui/controls'
import type { UserServerItem } from './UserServerItem'

/** Asks twice before a character is deleted. */
export class CharacterDeletePanel extends BaseUI {
  character!: UserServerItem

  private readonly asker = new Asker(this)
  private targetUID = ''
  private PlayerName = ''

  override onShow(para: [entry: ServerData]): void {
    super.onShow(para)
    const [entry] = para
    this.targetUID = String(entry.Uid)
    this.PlayerName = entry.serverNickName + LOCAL.getText('delete_char005', entry.Level)
    this.character.UpdateData(entry)
  }

  onSureClick(): void {
    UI.OpenUI('ConfirmPanel', {
      content: LOCAL.getText('delete_char004', this.PlayerName),
      title: LOCAL.getText('delete_char003'),
      delegate: this,
      // The asker stays engaged until `settled` is called, which is why `deleteCharacter` calls it
      // first, ahead of every early return.
      sureCallBack: () => this.asker.through(settled => this.deleteCharacter(settled)),
      cancelCallBack: () => {},
      swapBtnPos: true,
    })
  }

  private deleteCharacter(settled: () => void) {
    // Copied before sending, so that the answer still speaks of this character if the panel has
    // meanwhile been shown for another.
    const { targetUID, PlayerName } = this
    NET.send(RequestId.CHARACTER_DELETE, { targetUID }, ({ data }) => {
      settled()
      if (!data) return
      if (data.result === DeleteResult.InAlliance) return tip('delete_toast003')
      if (data.result !== DeleteResult.Deleted) return tip('delete_toast002', PlayerName)
      tip('delete_toast001', PlayerName)
      // Orders stored under the deleted id go over to the character that is logged in now.
      new StoredOrders(targetUID).passOn(DATA.UserData.StrUid)
      EVENT.emit(EventId.CharacterListUpdate)
      // Comes last and alone depends on the live panel; the orders and the list are handled even
      // if it was closed.
      if (this.isLive()) this.close()
    })
  }
}
