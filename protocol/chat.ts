import type { ChatShareLinkSubType, ChatShareLinkType } from '@/core/const/chat'
import { type Described, describeRequests, type Id, id, int, request, text, z } from './core'
import type { Reward } from './rewards'

/** A message of the chat that runs over the game connection. */
export interface ChatRecord {
  /** The sender's uid; "-1" for a line of the system. */
  fu: string
  /** The addressee's uid, in a private message. */
  tu?: string
  /** The channel: 0 world, 2 alliance, any other private. */
  c: number | string
  /** When it was sent. The local server counts milliseconds. */
  t: number | string
  /** The text. For a line of the system: "text id|first value;second value". */
  m: string
  /** The sender's profile as JSON text, then his alliance tag, province, level and head frame. */
  fp?: string
  fat?: string
  a?: number
  l?: number
  h?: number
  unRead?: number
  /** Translations by language as JSON text; "ol" names the original language. */
  lm?: string
  /** A `ChatShareLinkData` as JSON text. */
  llm?: string
}

/** Points at a tile of the world map or at a battle report. Another player's client wrote it. */
export interface ChatShareLinkData {
  t: ChatShareLinkType
  st: ChatShareLinkSubType
  /** `z` is the server's id. */
  p: { x: number; y: number; z: number }
  /** The caption. */
  s: string
  /** A picture's path, or a player's avatar. */
  icon: string
  /** The owner of a shared city. */
  pid?: string
  /** Describes a shared report: its owner, the opponent, the mail, the opponent's name, and whether the owner won. */
  fuid?: string
  vsuid?: Id
  mId?: Id
  vsn?: string
  isw?: boolean | null
}

export const requests = describeRequests({
  PostChatMsg: request({ c: int, m: text.max(200), uid: text.max(20), llm: text }),
  CHAT_CONNECT: request(),
  /** The newest message of each private conversation. */
  RequestPrivateUsers: request().reply<{ chatlist?: ChatRecord[] }>(),
  ReadChatInfo: request({ uid: id }),
  /** "uid,name,avatar" of each blocked player, joined by ";". */
  SaveChatBlockList: request({ chatBlock: z.string().max(40_000) }),
  Receive_Alliance_Chat_Reward: request({ id }).reply<Reward>(),
})

declare module './index' {
  interface Requests extends Described<typeof requests> {}
  interface Pushes {
    PUSH_WORLD_CHAT: ChatRecord
    /** The alliance whose chat the player reads from now on; 0 for none. */
    PUSH_CHATROOM_CHANGE: { aid?: number }
  }
  interface LoginReply {
    unReadPrivateChatNum: number
    chatWorldHistory?: ChatRecord[]
    chatAllianceHistory?: ChatRecord[]
  }
}
