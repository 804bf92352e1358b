// What the views show: both sources of the chat together, without the messages of blocked players.
import { GameDefine } from '@/core/const'
import { service } from '@/framework/service'
import { byTime, type ChatInfoData } from '../model/ChatInfoData'
import type { Conversation } from './Conversations'
import { wxChat } from './WXChatModule'

const isBlocked = (uid: string) => service('blockList').isBlockPlayer(uid)
export const isShown = (record: ChatInfoData): boolean => record.isShow() && !isBlocked(record.FUuid)

/** Oldest first. */
export function channelLines(channel: GameDefine.ChatRoomType): ChatInfoData[] {
  const chat = service('chat')
  // Two sources are joined, so the result must be sorted. Both are copied first, which leaves the
  // rooms' own lists untouched.
  const lines =
    channel === GameDefine.ChatRoomType.alliance
      ? [...wxChat.newallianceArr, ...chat.getAllianceChatList()]
      : [...wxChat.newarr, ...chat.getWorldChatList()]
  return lines.filter(isShown).sort(byTime)
}

/**
 * A blocked partner's conversation is hidden, not deleted, and `hasUnread` doesn't count it among
 * these either.
 */
export const conversations = (): Conversation[] =>
  wxChat.conversations.privateArr.filter(({ uid }) => !isBlocked(uid))

export const isUnread = ({ uid, list }: Conversation): boolean =>
  list.some(record => record.IsNew) || service('chat').isUnread(uid)

export const hasUnread = (): boolean =>
  service('chat').CheckUnReadUserInfo() || conversations().some(isUnread)

export function markRead(uid: string): void {
  // The service is asked only if a line is new, so opening a conversation that was read sends
  // nothing. The `IsNew` flags fall when its answer arrives.
  if (wxChat.getUserChatInfoByUid(uid).some(record => record.IsNew)) wxChat.privateMarkRead(uid)
  service('chat').markRead(uid)
}
