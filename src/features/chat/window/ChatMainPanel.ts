import { EventId, GameDefine } from '@/core/const'
import { SETTING } from '@/core/const/settings'
import { GameTools } from '@/core/tools'
import { DATA } from '@/data'
import { DialogContentComponent } from '@/display/component'
import type { Node, Toggle } from '@/engine'
import { hearing } from '@/framework/events'
import { service } from '@/framework/service'
import { tip } from '@/ui'
import type { ChatChange } from '../contract'
import { channelLines, hasUnread } from '../rooms/shown'
import { wxChat } from '../rooms/WXChatModule'
import type { Addressee, Composer } from './Composer'
import type { MessageList } from './MessageList'

const { ChatRoomType, ChatTab, FunctionKey } = GameDefine
/** `CurOpenChatViewUid` while a channel shows. */
const CHANNEL_VIEW = '0'

const isInAlliance = () => DATA.UserData.Alliance.isInAlliance()

/** The chat window. The world and alliance tabs share one list and one input; `ConversationList` is the third tab. */
export class ChatMainPanel extends DialogContentComponent implements Addressee {
  static override readonly hears = hearing<ChatMainPanel>({
    UpdateChatPanel: 'onChatChanged',
    [EventId.InitChatHistory]: 'onAddOneCell',
    BEGIN_EXCHANGE: 'onAddOneCell',
    BlockListChanged: 'onBlockListChanged',
    CheckShowRedPoint: 'showUnreadMark',
  })

  /** Private, world and alliance. */
  marke1Toggle!: Toggle
  marke2Toggle!: Toggle
  marke3Toggle!: Toggle
  userRedNode!: Node
  userNode!: Node
  /** What shows on the world and alliance tabs only. */
  channelNodes!: Node[]
  list!: MessageList
  composer!: Composer

  private _channel = ChatRoomType.world
  /** What was written, and not sent, on the channel that doesn't show. */
  private otherDraft = ''

  override onShow(_para: []): void {
    this.composer.writeTo(this)
    const tab = service('chatTools').DefaultOpenView
    if (tab === ChatTab.Private) this.onClickMark1()
    else this.onClickMark2()
    if (tab === ChatTab.Alliance) this.onClickMark3()
    this.showUnreadMark()
    if (!service('chat').HasRequestUserList) service('chat').getUserListFromServer()
  }

  /** The lists take in what is new, and stay where the player reads. */
  override renew(): void {
    this.showUnreadMark()
    if (this._channel === ChatRoomType.alliance && !isInAlliance()) this.onAddOneCell()
    else if (!this.userNode.active) this.list.renew(channelLines(this._channel))
  }

  override cpnDisable(): void {
    // A private conversation may have taken the window's place already.
    const chat = service('chat')
    if (chat.CurOpenChatViewUid === CHANNEL_VIEW) chat.CurOpenChatViewUid = ''
  }

  // ── tabs ──

  onClickMark1(): void {
    this.select(ChatTab.Private, this.marke1Toggle)
  }

  onClickMark2(): void {
    this.select(ChatTab.World, this.marke2Toggle)
    this.showChannel(ChatRoomType.world)
  }

  /** Without an alliance the tab leads to one, also at the next openings; the window goes on showing what it did. */
  onClickMark3(): void {
    if (isInAlliance()) {
      wxChat.followAlliance()
      this.select(ChatTab.Alliance, this.marke3Toggle)
      return this.showChannel(ChatRoomType.alliance)
    }
    service('chatTools').DefaultOpenView = ChatTab.Alliance
    this.marke2Toggle.isChecked = true
    service('alliance').onAllianceBtnClick()
  }

  private select(tab: GameDefine.ChatTab, toggle: Toggle) {
    const isPrivate = tab === ChatTab.Private
    toggle.isChecked = true
    service('chatTools').DefaultOpenView = tab
    service('chat').CurOpenChatViewUid = isPrivate ? '' : CHANNEL_VIEW
    this.userNode.active = isPrivate
    for (const node of this.channelNodes) node.active = !isPrivate
  }

  private showChannel(channel: GameDefine.ChatRoomType) {
    const { editBox } = this.composer
    if (channel !== this._channel) [editBox.text, this.otherDraft] = [this.otherDraft, editBox.text]
    this._channel = channel
    this.list.show(channelLines(channel), DATA.UserData.FunctionOn(FunctionKey.ChatUpdate))
  }

  // ── sending ──

  mayWrite(): boolean {
    const level = Number.parseInt(GameTools.getDataConfigData(SETTING.chatWritingLevel), 10)
    const isTooLow = DATA.UserData.Level < level
    if (isTooLow) tip('chat_send_toast', level)
    return !isTooLow
  }

  deliver(text: string): boolean {
    const isSent = wxChat.sendSpecialRoomMessage(text.replaceAll('\n', ' '), this._channel)
    if (isSent) this.otherDraft = ''
    return isSent
  }

  // ── changes ──

  onChatChanged({ c }: ChatChange): void {
    if (Number(c) === this._channel) this.onAddOneCell()
  }

  onAddOneCell(): void {
    if (this.userNode.active) return
    if (this._channel === ChatRoomType.alliance && !isInAlliance()) this.onClickMark2()
    else this.list.onAddOneCell(channelLines(this._channel))
  }

  onBlockListChanged(): void {
    this.showUnreadMark()
    if (!this.userNode.active) this.showChannel(this._channel)
  }

  showUnreadMark(): void {
    this.userRedNode.active = hasUnread()
  }

  onFMessage_MVC_StrengthenItemExchangeAdd(): boolean {
    this.onAddOneCell()
    return true
  }

  onFMessage_MVC_StrengthenItemExchangeUpdate(): boolean {
    this.onAddOneCell()
    return true
  }
}
