import type { ChatTools } from './ChatTools'
import type { BlockList } from './model/BlockList'
import type { ChatController } from './model/ChatController'
import type { ChatInfoData } from './model/ChatInfoData'
import type { ChatLinks } from './model/ChatLinks'
import type { WXChatModule } from './rooms/WXChatModule'
import type { WXInterface } from './rooms/WXInterface'

/** Which list has changed. A private message names the partner as its sender or addressee. */
export interface ChatChange {
  c: number | string
  fu?: string
  tu?: string
}

/** The ways of sharing a tile, and what each takes after the tile's place. */
export type TileLink = Exclude<keyof ChatLinks, 'sendChatLinkBattleMail'>
export type LinkArguments<Name extends TileLink> =
  Parameters<ChatLinks[Name]> extends [unknown, ...infer Rest] ? Rest : never

declare module '@/framework/service' {
  interface Services {
    /** Opens the chat window or a private conversation. */
    chatTools: ChatTools
    /** Shares a tile or a battle report with the alliance. */
    chatLinks: ChatLinks
    /** For the chat's own code; others use `SubPackMsgs.callChat`. */
    blockList: BlockList
    /** The chat over the game connection: links, system lines and the unread state. */
    chat: ChatController
    /** The chat over the room-chat service: what players write. Provided beside its class. */
    wxChat: WXChatModule
  }
  interface LazyServices {
    wxInterface: typeof WXInterface
  }
}

type BlockCalls =
  'getBlockList' | 'isBlockPlayer' | 'ifFullBlockList' | 'addBlockPlayer' | 'removeBlockPlayer'

declare module '@/core/const/messages/SubPackMsgs' {
  interface ChatCalls extends Pick<BlockList, BlockCalls> {}
}

declare module '@/framework/events' {
  interface EventValues {
    UpdateChatPanel: [change: ChatChange]
    CheckShowRedPoint: [partner?: string]
    BlockListChanged: []
    /** The message has switched between its translation and its own words. */
    translateUpdate: [message: ChatInfoData]
    hideTranslateNode: []
  }
}
