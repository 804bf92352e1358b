// The frames of the room-chat service, which has a connection of its own beside the game's.
import { id, text, z } from './core'
import type { Profile } from './profile'

const room = text.max(80)

/** The "params" of each command, by its "cmd". */
export const roomCommands = {
  /** The first frame, sent by the host's service object. `token` is the game's login token. */
  login: z.object({ token: text, uid: id }),
  'user.init': z.object({ info: z.record(z.string(), z.unknown()) }),
  'room.joinMulti': z.object({ rooms: z.array(z.object({ group: room, id: room })).max(8) }),
  'room.leave': z.object({ roomId: room }),
  'history.roomsv2': z.object({ rooms: z.record(room, text) }),
  'history.users': z.object({ time: z.number() }),
  'chat.room': z.object({ roomId: room, msg: text, type: z.number(), extra: z.object({ post: z.number() }) }),
  'chat.user': z.object({ uid: id, type: z.number(), msg: text }),
  'chat.userDel': z.object({ uids: id, type: text }),
  'chat.userMarkRead': z.object({ uids: id, type: z.number() }),
}

export type RoomCommand = keyof typeof roomCommands
export type RoomParams<Cmd extends RoomCommand> = z.input<(typeof roomCommands)[Cmd]>
export type CheckedRoomParams<Cmd extends RoomCommand> = z.output<(typeof roomCommands)[Cmd]>

export interface SenderInfo {
  fuuid: string | number
  playerInfo?: { _data?: Profile }
  allianceTag?: string
  level?: number
  province?: number
  headUrl?: string
}

/** Times are milliseconds. */
export interface RoomMessage {
  roomId?: string
  msg: string
  serverTime: number
  senderInfo: SenderInfo
}

export interface PrivateMessage {
  sender: string
  receiver: string
  content: string
  time: number
  read: boolean
  senderInfo: SenderInfo
}

/** An answer has the "cmd" of its command. A refusal has a text id as "error" in place of a "result". */
export type RoomFrame = { error?: string } & (
  | { cmd: 'login.success' | 'user.init' | 'room.joinMulti' | 'room.leave' | 'chat.room' }
  | { cmd: 'history.roomsv2'; result?: { rooms?: { roomId: string; msgs?: RoomMessage[] }[] } }
  | { cmd: 'history.users'; result?: Record<string, PrivateMessage[]> }
  | { cmd: 'chat.user'; result?: PrivateMessage }
  | { cmd: 'chat.userDel' | 'chat.userMarkRead'; result?: { uids: string } }
  | { cmd: 'push.chat.room'; data?: RoomMessage }
  | { cmd: 'push.chat.user'; data?: PrivateMessage }
)
