/*
 * Holds the private conversations in memory, one entry for each partner, and tells the views of
 * changes by events. `load` replaces everything with the history of a connection; after that,
 * single messages are appended, and removals and read marks are applied. The lists are changed
 * before the events go out, because listeners read them again at once.
 */
import type { PrivateMessage } from '#/protocol/roomChat'
import { EventId, GameDefine } from '@/core/const'
import { EVENT } from '@/framework/events'
import { byTime, ChatInfoData } from '../model/ChatInfoData'

export interface Conversation {
  /** The partner's. */
  uid: string
  /** Oldest first. */
  list: ChatInfoData[]
}

const c = GameDefine.ChatRoomType.private
const filled = (message: PrivateMessage) => new ChatInfoData().UpdatePrivateDataFromOldServer(message)

/** The player's private conversations, as the room-chat service has told them. */
export class Conversations {
  privateArr: Conversation[] = []

  listOf(partner: string): ChatInfoData[] | undefined {
    return this.privateArr.find(({ uid }) => uid === partner)?.list
  }

  load(history: Record<string, PrivateMessage[]> = {}): void {
    this.privateArr = Object.entries(history)
      .map(([uid, messages]) => ({ uid, list: messages.map(filled).sort(byTime) }))
      .sort((a, b) => Number(a.uid) - Number(b.uid))
    // An open conversation takes its new list.
    EVENT.emit(EventId.UpdateChatPanel, { c })
    EVENT.emit(EventId.CheckShowRedPoint)
  }

  addSent(message: PrivateMessage): void {
    const tu = String(message.receiver)
    // The player's own message must not count as unread, so the flag falls before the event makes
    // the views look.
    this.add(tu, message).IsNew = false
    EVENT.emit(EventId.UpdateChatPanel, { c, tu })
  }

  addReceived(message: PrivateMessage): void {
    const fu = String(message.sender)
    this.add(fu, message)
    // Naming the partner lets an open conversation skip news that belongs to another one.
    EVENT.emit(EventId.UpdateChatPanel, { c, fu })
    EVENT.emit(EventId.CheckShowRedPoint, fu)
  }

  remove(partner: string): void {
    this.privateArr = this.privateArr.filter(({ uid }) => uid !== partner)
    EVENT.emit(EventId.RemoveChatUser)
    EVENT.emit(EventId.CheckShowRedPoint)
  }

  markRead(partner: string): void {
    for (const record of this.listOf(partner) ?? []) record.IsNew = false
    EVENT.emit(EventId.CheckShowRedPoint)
  }

  private add(uid: string, message: PrivateMessage): ChatInfoData {
    const record = filled(message)
    const list = this.listOf(uid)
    // Nothing is sorted here: the list stays oldest first because messages are added as they come.
    // A new partner goes to the end, whatever his uid.
    if (list) list.push(record)
    else this.privateArr.push({ uid, list: [record] })
    return record
  }
}
