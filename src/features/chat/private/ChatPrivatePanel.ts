import { GameDefine, SubPackMsgs } from '@/core/const'
import { PlayerInfo } from '@/data/profile'
import type { Label } from '@/engine'
import { hearing } from '@/framework/events'
import { service } from '@/framework/service'
import { RequestId } from '@/net'
import { UI } from '@/ui'
import { BaseUI } from '@/ui/base'
import { Asker } from '@/ui/controls'
import { heightInPrivate } from '../cells/heights'
import type { ChatChange } from '../contract'
import { isShown, markRead } from '../rooms/shown'
import { wxChat } from '../rooms/WXChatModule'
import type { Composer } from '../window/Composer'
import type { MessageList } from '../window/MessageList'

/** `from` of a conversation that was opened from its row in the chat window. */
const FROM_ROW = 1

/** One private conversation. */
export class ChatPrivatePanel extends BaseUI {
  static override readonly hears = hearing<ChatPrivatePanel>({
    UpdateChatPanel: 'onUpdateChatCell',
    BlockListChanged: 'showAll',
  })

  nameLabel!: Label
  list!: MessageList
  composer!: Composer

  private _uid = ''
  private _frome = 0

  override onShow(para: [{ uid: string | number; from?: number; name?: string }]): void {
    super.onShow(para)
    const [{ uid, from = 0, name = '' }] = para
    this._uid = service('chat').CurOpenChatViewUid = String(uid)
    this._frome = from
    this.nameLabel.text = name
    // A row may be tapped before it knows its partner.
    if (!name) this.askName()
    this.composer.writeTo({ deliver: text => wxChat.sendPrivateMessage(text, this._uid) })
    this.list.measure = heightInPrivate
    // The badge that counts new messages belongs to the channels, where strangers talk.
    this.list.isPrivate = true
    this.showAll()
    markRead(this._uid)
  }

  private askName() {
    new Asker(this).fetch(RequestId.PLAYER_INFO, { uid: this._uid }).draw(({ data }) => {
      if (data) this.nameLabel.text = new PlayerInfo(data.playerInfo).getDisplayName()
    })
  }

  /** The list takes in what is new. Without news it stays where the player reads. */
  override renew(): void {
    this.list.renew(this.lines)
  }

  override cpnDisable(): void {
    super.cpnDisable()
    if (service('chat').CurOpenChatViewUid === this._uid)
      SubPackMsgs.send('SUBPACK_CHAT_CONTROLLER_SET', { name: 'CurOpenChatViewUid', value: '' })
  }

  override close(): void {
    super.close()
    if (this._frome === FROM_ROW) UI.OpenUI('ChatMainPanel')
  }

  showAll(): void {
    this.list.show(this.lines)
  }

  /** A change that names nobody is the whole history, after a reconnection. */
  onUpdateChatCell({ c, fu, tu }: ChatChange): void {
    const isMine = (!fu && !tu) || fu === this._uid || tu === this._uid
    if (Number(c) !== GameDefine.ChatRoomType.private || !isMine) return
    this.list.onAddOneCell(this.lines)
    markRead(this._uid)
  }

  /** Asked for each time: a reconnection replaces the conversation's list. */
  private get lines() {
    return wxChat.getUserChatInfoByUid(this._uid).filter(isShown)
  }
}
