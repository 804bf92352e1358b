/*
 * Keeps the chat that arrives over the game connection and tells the views about changes by
 * events. The login data fills the channel lists, unless the switch for the new socket is on; then
 * the controller only connects, and pushed channel messages are announced without being stored.
 * Private conversations are held as one newest record per partner, whose flag carries the unread
 * state. Until that list has been fetched, the login's bare count stands in for it. The block list
 * must be loaded first, since incoming records are checked against it.
 */
import type { ChatRecord } from '#/protocol/chat'
import { EventId, GameDefine } from '@/core/const'
import { DATA } from '@/data'
import { host } from '@/engine'
import { type TimeoutHandle, TimerWrap } from '@/framework/component'
import { EVENT } from '@/framework/events'
import { service } from '@/framework/service'
import { NET, RequestId } from '@/net'
import { tip } from '@/ui'
import { byTime, ChatInfoData } from './ChatInfoData'

const { ChatRoomType, FunctionKey } = GameDefine
const CONNECT_AGAIN_MS = 20_000
/** How analytics name the channels; any other is "1". */
const KINDS: Record<number, string> = { [ChatRoomType.world]: '3', [ChatRoomType.alliance]: '2' }

const filled = (record: ChatRecord) => new ChatInfoData().UpdateData(record)
const isBlocked = ({ FUuid }: ChatInfoData) => service('blockList').isBlockPlayer(FUuid)
/**
 * For a message from 7 to the player, and for one from the player to 7, the partner is "7" both
 * times.
 */
const partnerOf = (record: ChatInfoData) => (record.FUuid && !record.isOwn ? record.FUuid : record.TUuid)

/** The chat that runs over the game connection: links, lines of the system, and which conversations are unread. */
export class ChatController {
  /** The view on screen: empty for none, "0" for a channel, else the uid of the private conversation. */
  CurOpenChatViewUid = ''
  HasRequestUserList = false

  /**
   * True while the request is on its way and after it has succeeded, so that a second login
   * doesn't connect twice.
   */
  private _binitConnect = false
  private _bisNewChatOpen = false
  private retry: TimeoutHandle | null = null
  private _unReadNum = 0
  private _chatWorldInfoList: ChatInfoData[] = []
  private _chatAllianceInfoList: ChatInfoData[] = []
  /** The newest message of each private conversation. */
  private _chatListForUserList: ChatInfoData[] = []

  initData(unread: number, world?: ChatRecord[], alliance?: ChatRecord[], blocked?: string): void {
    service('blockList').load(blocked)
    this._unReadNum = unread
    this._bisNewChatOpen = DATA.UserData.FunctionOn(FunctionKey.ChatNewSocket)
    // The channel histories passed in are ignored on this path, and no history event is emitted.
    if (this._bisNewChatOpen) return this.InitChatConnect()
    this._chatWorldInfoList = (world ?? []).map(filled)
    this._chatAllianceInfoList = (alliance ?? []).map(filled)
    EVENT.emit(EventId.InitChatHistory)
  }

  purge(): void {
    // Clearing the flag also makes a late answer to the connection request end without planning a
    // retry, which clearing the timer alone would not do.
    this._binitConnect = this._bisNewChatOpen = false
    TimerWrap.clearTimeout(this.retry)
  }

  private InitChatConnect() {
    if (this._binitConnect) return
    this._binitConnect = true
    NET.send(RequestId.CHAT_CONNECT, {}, ({ data }) => {
      // An answer with data means connected. The flag stays set then, and is cleared below only
      // for a refusal, as the retry would otherwise return at its first line.
      if (data || !this._binitConnect) return
      this._binitConnect = false
      this.retry = TimerWrap.setTimeout(() => this.InitChatConnect(), CONNECT_AGAIN_MS)
    })
  }

  // ── the channels ──

  getWorldChatList(): ChatInfoData[] {
    return this._chatWorldInfoList
  }

  /** The visible messages and the alliance's exchanges, oldest first. */
  getAllianceChatList(): ChatInfoData[] {
    // These records are built anew on each call, so a change made to one of them is lost with the
    // next.
    const exchanges = DATA.UserData.allianceExchangesDatas.map(one =>
      new ChatInfoData().UpdateExchangeData(one),
    )
    // Sorting works on a new array and leaves the stored list in its order of arrival.
    return [...this._chatAllianceInfoList.filter(record => record.isShow()), ...exchanges].sort(byTime)
  }

  forgetAlliance(): void {
    this._chatAllianceInfoList = []
  }

  pushChatInfo(pushed: ChatRecord): void {
    const record = filled(pushed)
    // Blocked senders are dropped before anything is stored or announced.
    if (isBlocked(record)) return
    if (record.Channel === ChatRoomType.world || record.isAllianceMsg()) {
      const list = record.isAllianceMsg() ? this._chatAllianceInfoList : this._chatWorldInfoList
      if (!this._bisNewChatOpen) list.push(record)
    } else if (!this.keepPrivate(record)) return
    // Emitted after storing, so that a view reading the list finds the new message there.
    EVENT.emit(EventId.UpdateChatPanel, pushed)
  }

  /** `sent` runs when the server has accepted the message. */
  sendChatInfo(channel: number, text = '', uid = '', name = '', link = '', sent?: () => void): void {
    const { StrUid, Alliance, PlayerInfoData } = DATA.UserData
    if (!text && !link) return tip('100510')
    if (uid === StrUid) return tip('100511')
    // Each run of white space, line breaks included, becomes one space, both for the server and
    // for analytics.
    const m = text.replace(/\s+/g, ' ')
    const [analytics, start] = [service('analytics'), host().now()]
    NET.send(RequestId.PostChatMsg, { c: channel, m, uid, llm: link }, ({ ok }) => {
      analytics.PostExtraAction('ChatSendAPI', { SendChatTime: host().now() - start })
      if (ok) sent?.()
    })
    // The alliance is reported only for a message in its channel by a member; otherwise both
    // fields are empty.
    const isAllied = channel === ChatRoomType.alliance && Alliance.isInAlliance()
    const [aid, allianceName] = isAllied ? [String(Alliance.Aid), Alliance.Name] : ['', '']
    const sender = PlayerInfoData.playerInfo.getDisplayName()
    analytics.PostChatData(KINDS[channel] ?? '1', m, sender, uid, name, aid, allianceName)
  }

  // ── private conversations ──

  CheckUnReadUserInfo(): boolean {
    const records = this._chatListForUserList
    // As long as no record is known, only the count from the login can answer. After that the
    // records decide, without those of blocked senders.
    if (!this.HasRequestUserList && records.length === 0) return this._unReadNum > 0
    return records.some(record => record.IsNew && !isBlocked(record))
  }

  isUnread(partner: string): boolean {
    return this._chatListForUserList.some(record => record.IsNew && partnerOf(record) === partner)
  }

  getUserListFromServer(): void {
    NET.send(RequestId.RequestPrivateUsers, {}, ({ data }) => {
      if (!data) return
      this.HasRequestUserList = true
      const records = (data.chatlist ?? []).map(filled).filter(record => !isBlocked(record))
      // The check runs only for unread records, because it tells the server that the conversation
      // on screen has been read.
      for (const record of records) record.IsNew &&= this.checkIsNewChatInfo(partnerOf(record))
      this._chatListForUserList = records
      this._unReadNum = records.filter(record => record.IsNew).length
      EVENT.emit(EventId.CheckShowRedPoint)
      EVENT.emit(EventId.RemoveChatUser)
    })
  }

  /** The player has seen the conversation, or has deleted it. */
  markRead(partner: string): void {
    // This must come before the loop, which clears the very flags that are asked for here.
    if (this.isUnread(partner)) NET.send(RequestId.ReadChatInfo, { uid: partner })
    for (const record of this._chatListForUserList) if (partnerOf(record) === partner) record.IsNew = false
    // The login's count doesn't say whose messages are unread.
    if (!this.HasRequestUserList && this._unReadNum > 0) this.getUserListFromServer()
    EVENT.emit(EventId.CheckShowRedPoint)
  }

  /** False for a message without a partner. */
  private keepPrivate(record: ChatInfoData): boolean {
    const { StrUid } = DATA.UserData
    const partner = partnerOf(record)
    if (!partner || partner === StrUid) return false
    // The check stands last because it may send a request; own messages and those addressed to
    // someone else must not get that far.
    record.IsNew = !record.isOwn && record.TUuid === StrUid && this.checkIsNewChatInfo(partner)
    const records = this._chatListForUserList
    // Looks for the partner on either side, since the stored record may be an answer by the
    // player. Without a match the place is -1, and the record goes to the end.
    const place = records.findIndex(({ FUuid, TUuid }) => FUuid === partner || TUuid === partner)
    records[place < 0 ? records.length : place] = record
    if (record.IsNew) EVENT.emit(EventId.CheckShowRedPoint, partner)
    return true
  }

  /** A message of the conversation on screen is read at once. */
  private checkIsNewChatInfo(partner: string): boolean {
    if (this.CurOpenChatViewUid !== partner) return true
    NET.send(RequestId.ReadChatInfo, { uid: partner })
    return false
  }
}
