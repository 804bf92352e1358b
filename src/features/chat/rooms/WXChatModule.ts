/*
 * Talks to the room-chat service: it keeps the lines of the world room, the alliance room and the
 * private conversations, and sends what the player writes. Frames come in through `receive`, which
 * answers with the next request of the chain or changes a list and lets an event tell the views.
 * The player's messages go out through `ownMessages`, which holds them until a line or a refusal
 * answers them and repeats lost ones after the histories have come. `init` may run again for each
 * reconnection; `purge` is final.
 */
import type { RoomCommand, RoomFrame, RoomMessage, RoomParams } from '#/protocol/roomChat'
import { EventId, GameDefine } from '@/core/const'
import { LOCAL } from '@/core/local'
import { withoutNulls } from '@/core/tools/values/readJson'
import { DATA } from '@/data'
import { clearTimer, host, setTimer } from '@/engine'
import { EVENT } from '@/framework/events'
import { service, singleton } from '@/framework/service'
import { LocalStorageUtils } from '@/framework/storage'
import { UI } from '@/ui'
import { byTime, ChatInfoData, MORVY } from '../model/ChatInfoData'
import { Conversations } from './Conversations'
import { OwnMessages } from './OwnMessages'

const { ChatRoomType } = GameDefine
const APP_ID: string = import.meta.env.VITE_CHAT_APP_ID ?? 'local'
/** Lines that a room keeps as new ones arrive. */
const MOST_LINES = 100
const RECONNECT_MS = 1000
/** Seconds between two promotional lines. */
const PROMOTION_PAUSE = 14_400

const filled = (message: RoomMessage) => new ChatInfoData().UpdateDataFromOldServer(message)

/**
 * The game's side of the room-chat service, whose connection belongs to the host's `chatMgr`. Each connection runs
 * the chain login → user.init → room.joinMulti → history.roomsv2 → history.users; pushes keep the lists current.
 */
export class WXChatModule {
  /** The lines of the world room and of the alliance room, oldest first. */
  readonly newarr: ChatInfoData[] = []
  readonly newallianceArr: ChatInfoData[] = []
  readonly conversations = new Conversations()

  private readonly ownMessages = new OwnMessages()
  /**
   * The promotional lines exist on this device only. They are kept apart from `newarr` so that
   * `loadRoom` can mix them in again when a history replaces the list.
   */
  private readonly fakeMsgArr: ChatInfoData[] = []
  private myServerId = '1'
  /** The alliance room that was last asked for. The store no longer names it when the player has left. */
  private joinedRoom = ''
  private reconnection = 0
  private isPurged = false

  init(): void {
    const { StrUid, ServerId } = DATA.UserData
    this.myServerId = String(ServerId)
    // A reconnection that is still pending would otherwise start a second connection after this
    // one.
    clearTimer(this.reconnection)
    // Frames that arrive after `purge` are dropped. Nulls are taken out first because defaults
    // further on, such as `msgs = []`, step in for undefined only.
    const receive = (frame: RoomFrame) => this.isPurged || this.receive(withoutNulls(frame))
    globalThis.chatMgr?.init(APP_ID, StrUid, this.myServerId, '', receive, () => this.reconnect())
  }

  purge(): void {
    // The flag comes before the closing, so that a `reconnect` set off by it does nothing.
    this.isPurged = true
    clearTimer(this.reconnection)
    this.ownMessages.forget()
    globalThis.chatMgr?.close?.()
  }

  private reconnect() {
    if (this.isPurged) return
    // Read when the timer is set, not when it fires. While hidden, each second only leads to
    // another check. Once the game shows again, the running wait ends and one more full second
    // passes before `init`, so about two seconds at most.
    const isHidden = globalThis.IsShow === false
    this.reconnection = setTimer(() => (isHidden ? this.reconnect() : this.init()), RECONNECT_MS)
  }

  // ── rooms ──

  private get worldRoom(): string {
    return `original_${this.myServerId}`
  }

  private get allianceRoom(): string {
    const { Alliance } = DATA.UserData
    // Server 7 and alliance 42 give "alliance_7_42". An empty string means no alliance.
    return Alliance?.isInAlliance() ? `alliance_${this.myServerId}_${Alliance.Aid}` : ''
  }

  joinCountryAndAllianceChatRoom(): void {
    const id = this.allianceRoom
    // Lines of a former alliance must not show in the new one. After a mere reconnection the room
    // is the same, and its lines stay until the history replaces them.
    if (id !== this.joinedRoom) this.newallianceArr.length = 0
    this.joinedRoom = id
    const rooms = [{ group: 'original', id: this.worldRoom }, ...(id ? [{ group: 'alliance', id }] : [])]
    this.send('room.joinMulti', { rooms })
  }

  /** For a way into an alliance that announces no join, such as founding one. */
  followAlliance(): void {
    if (this.allianceRoom !== this.joinedRoom) this.joinCountryAndAllianceChatRoom()
  }

  leaveAllianceRoom(): void {
    if (this.joinedRoom) this.send('room.leave', { roomId: this.joinedRoom })
    this.joinedRoom = ''
    this.newallianceArr.length = 0
    service('chat').forgetAlliance()
    EVENT.emit(EventId.UpdateChatPanel, { c: ChatRoomType.alliance })
  }

  /** The message shows when the service pushes it back. False without a connection. */
  sendSpecialRoomMessage(msg: string, type = ChatRoomType.world): boolean {
    const other = type === ChatRoomType.alliance ? this.allianceRoom : ''
    const roomId = type === ChatRoomType.world ? this.worldRoom : other
    return this.ownMessages.send({
      cmd: 'chat.room',
      // `roomId` was fixed when the player sent the message. A repetition after a reconnection
      // goes to that same room, even if he has changed alliance since.
      write: () => this.send('chat.room', { roomId, msg, type: 0, extra: { post: 0 } }),
      lines: () => this.roomOf(roomId)?.list ?? [],
    })
  }

  /** Adds the adjutant's promotional line, on this device only. */
  pushFakeMsgToWorldRoom(): void {
    const key = `${DATA.UserData.StrUid}lastFakePushTime`
    const last = LocalStorageUtils.get<number>(key)
    // Both times are in seconds. After a line at 1,000 the next one may come from 15,400 on. Null
    // means that none was stored yet.
    if (last !== null && DATA.ServerTime - last < PROMOTION_PAUSE) return
    const msg = LOCAL.getText('chat_promotion')
    // `serverTime` is in milliseconds, hence the factor. The sender MORVY is what the strip of the
    // main screen knows the line by.
    const record = filled({ msg, serverTime: 1000 * DATA.ServerTime, senderInfo: { fuuid: MORVY } })
    this.fakeMsgArr.push(record)
    LocalStorageUtils.set(key, DATA.ServerTime)
    this.addLine(this.worldRoom, record)
  }

  // ── private conversations ──

  getUserChatInfoByUid(uid: string): ChatInfoData[] {
    return this.conversations.listOf(uid) ?? []
  }

  /** False without a connection. */
  sendPrivateMessage(msg: string, uid: string): boolean {
    return this.ownMessages.send({
      cmd: 'chat.user',
      write: () => this.send('chat.user', { uid, type: 1, msg }),
      lines: () => this.getUserChatInfoByUid(uid),
    })
  }

  /** False without a connection. */
  deletePrivateRoom(uids: string): boolean {
    // Nothing is removed here. The conversation goes when the service answers with 'chat.userDel',
    // so a refusal leaves it in place.
    return this.send('chat.userDel', { uids, type: '1' })
  }

  privateMarkRead(uids: string): void {
    this.send('chat.userMarkRead', { uids, type: 1 })
  }

  // ── frames ──

  private send<Cmd extends RoomCommand>(cmd: Cmd, params: RoomParams<Cmd>): boolean {
    const task = globalThis.chatMgr?.task
    task?.send({ data: JSON.stringify({ cmd, sendTime: host().now(), params }) })
    // True says only that there was a connection to write to, not that the message arrived. That
    // is why `ownMessages` keeps it until an answer comes.
    return !!task
  }

  private receive(frame: RoomFrame): unknown {
    const { conversations } = this
    if (frame.error) {
      // A refusal settles the oldest waiting message of its command, which is then not repeated.
      // Errors of commands that carry no message remove nothing.
      this.ownMessages.answered(frame.cmd)
      return UI.ShowTips(LOCAL.getNetMsgText(frame.error))
    }
    switch (frame.cmd) {
      case 'login.success':
        return this.introduce()
      case 'user.init':
        return this.joinCountryAndAllianceChatRoom()
      case 'room.joinMulti':
        return this.send('history.roomsv2', { rooms: { [this.worldRoom]: '0', [this.allianceRoom]: '0' } })
      case 'history.roomsv2':
        if (!frame.result?.rooms?.length) return
        for (const { roomId, msgs = [] } of frame.result.rooms) this.loadRoom(roomId, msgs)
        return this.send('history.users', { time: 0 })
      case 'push.chat.room':
        return frame.data && this.addLine(frame.data.roomId, filled(frame.data))
      case 'history.users':
        conversations.load(frame.result ?? {})
        // The room histories came one step earlier in the chain, so all lists are fresh by now.
        // Any sooner, a message that did arrive could look lost and be sent twice.
        return this.ownMessages.repeatLost()
      case 'chat.user':
        // The line must be listed before `answered` runs. That call notes the time of the last
        // line for the messages still waiting; in the other order, this line could later pass for
        // the next message.
        if (frame.result?.receiver) conversations.addSent(frame.result)
        return this.ownMessages.answered('chat.user')
      case 'push.chat.user':
        return frame.data?.receiver && conversations.addReceived(frame.data)
      case 'chat.userDel':
        return frame.result && conversations.remove(String(frame.result.uids))
      case 'chat.userMarkRead':
        return frame.result && conversations.markRead(String(frame.result.uids))
      default:
        return undefined
    }
  }

  private introduce() {
    const { Level, UID, WorldId, Alliance, PlayerInfoData } = DATA.UserData
    // Without a level no profile is sent, and the chain stops after the login.
    if (!Level) return
    const profile = PlayerInfoData.playerInfo
    const info = {
      lastUpdateTime: host().now(),
      playerInfo: { _data: profile.data },
      province: WorldId,
      sex: profile.gender,
      level: Level,
      headUrl: profile.getDisplayAvatarUrl(),
      fuuid: UID,
      allianceTag: Alliance.Tag,
    }
    this.send('user.init', { info })
  }

  private roomOf(roomId: string | undefined) {
    if (roomId === this.worldRoom) return { c: ChatRoomType.world, list: this.newarr }
    // Outside an alliance `allianceRoom` is empty, and the first test keeps an empty id from
    // matching it.
    const isAlliance = roomId && roomId === this.allianceRoom
    return isAlliance ? { c: ChatRoomType.alliance, list: this.newallianceArr } : undefined
  }

  private loadRoom(roomId: string, messages: RoomMessage[]) {
    const room = this.roomOf(roomId)
    if (!room) return
    const { c, list } = room
    const promotions = c === ChatRoomType.world ? this.fakeMsgArr : []
    // The array is refilled in place, since `newarr` and `newallianceArr` are handed out and never
    // reassigned. Sorting puts the promotional lines back among the others by time.
    list.splice(0, list.length, ...[...messages.map(filled), ...promotions].sort(byTime))
    EVENT.emit(EventId.UpdateChatPanel, { c })
  }

  private addLine(roomId: string | undefined, record: ChatInfoData) {
    const room = this.roomOf(roomId)
    if (!room) return
    // `push` returns the new length: the 101st line drives out the oldest. A longer history isn't
    // cut down, it only stops growing.
    if (room.list.push(record) > MOST_LINES) room.list.shift()
    if (record.isOwn) this.ownMessages.answered('chat.room')
    EVENT.emit(EventId.UpdateChatPanel, { c: room.c })
  }
}

export const wxChat = singleton('wxChat', () => new WXChatModule())
