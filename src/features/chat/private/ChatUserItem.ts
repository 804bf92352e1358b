import { LOCAL } from '@/core/local'
import { GameTools } from '@/core/tools'
import { DATA } from '@/data'
import { PlayerInfo } from '@/data/profile'
import type { Label, Node } from '@/engine'
import { ComponentBase } from '@/framework/component'
import { service } from '@/framework/service'
import { NET, RequestId } from '@/net'
import { tip, UI } from '@/ui'
import type { Avatar } from '@/ui/widgets/Avatar'
import { cut } from '../model/cut'
import type { Conversation } from '../rooms/Conversations'
import { isUnread } from '../rooms/shown'
import { wxChat } from '../rooms/WXChatModule'

/** The most characters of the last message. */
const PREVIEW = 12

/** A row of the private tab: the partner, and the last message with its age. */
export class ChatUserItem extends ComponentBase {
  item_name!: Label
  item_time!: Label
  item_icon!: Avatar
  item_msg!: Label
  item_delBtn!: Node
  redNode!: Node

  private _uid = ''
  private filling = 0
  private bins!: Set<string>

  /** `bins` are the partners whose row has a bin. Each `filling` of the tab asks for the partner's profile again. */
  setData(conversation: Conversation, bins: Set<string>, filling: number): void {
    const { uid, list } = conversation
    this.bins = bins
    const last = list.at(-1)
    this.item_time.text = last ? GameTools.getTimeShow(Math.max(1, DATA.ServerTime - last.Millis / 1000)) : ''
    this.item_msg.text = cut(last?.Msg ?? '', PREVIEW)
    this.redNode.active = isUnread(conversation)
    this.showBin(bins.has(uid))
    if (uid === this._uid && filling === this.filling) return
    this.filling = filling
    // Until the server has answered, a new partner shows as he was at his last message.
    if (uid !== this._uid)
      this.showPartner(list.findLast(({ FUuid }) => FUuid === uid)?.FromPlayer ?? new PlayerInfo())
    this._uid = uid
    NET.send(RequestId.PLAYER_INFO, { uid }, ({ data }) => {
      if (data && this.isLive() && this._uid === uid) this.showPartner(new PlayerInfo(data.playerInfo))
    })
  }

  onOpenChatPanel(): void {
    UI.OpenUI('ChatPrivatePanel', { uid: this._uid, from: 1, name: this.item_name.text })
    UI.CloseUI('ChatMainPanel')
  }

  delItem(): void {
    const uid = this._uid
    this.bins.delete(uid)
    this.showBin(false)
    const question = LOCAL.getText('chat_delete_question', this.item_name.text)
    service('confirm').ShowView(question, LOCAL.getText('chat_delete_title'), this, () => {
      if (wxChat.deletePrivateRoom(uid)) service('chat').markRead(uid)
      else tip('chat_offline')
    })
  }

  /** The bin takes the place of the time. */
  private showBin(isShown: boolean) {
    this.item_delBtn.active = isShown
    this.item_time.node.active = !isShown
  }

  private showPartner(partner: PlayerInfo) {
    this.item_name.text = partner.getDisplayName()
    this.item_icon.show(partner.getDisplayAvatarUrl())
  }
}
