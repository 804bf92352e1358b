import { type CheckedRoomParams, type RoomCommand, type RoomFrame, roomCommands } from '#/protocol/roomChat'
import { charactersOf } from '../../account/accounts'
import { allianceOf } from '../../alliance/Alliance'
import type { GameServer } from '../../core/GameServer'
import type { Player } from '../../core/Player'
import { Refusal } from '../../core/refusals'
import type { Line } from '../../core/Session'
import { chatterIn } from '../chatter'
import { gossipFor } from '../gossip'
import { type Remark, wordedFor } from '../remarks'
import { checkMayWrite, checkText, keepPause, UNDELIVERED } from '../rights'
import {
  allianceLinesOf,
  conversationsOf,
  keep,
  markRead,
  roomOf,
  senderInfoOf,
  storePrivate,
  worldLinesOf,
  worldRoomOf,
} from './history'

type Command = Exclude<RoomCommand, 'login'>
/** Each returns the "result" of its answer, or throws a `Refusal`. */
type Commands = { [Cmd in Command]: (player: Player, params: CheckedRoomParams<Cmd>) => unknown }

/** One client's connection to the room-chat service. The player is known from its login, never from a frame. */
export class RoomSession {
  private static readonly online = new WeakMap<GameServer, Set<RoomSession>>()

  /** Lets everybody in the world's room hear a neighbour, each in his own language. */
  static tellWorld(server: GameServer, remark: Remark): void {
    const roomId = worldRoomOf(server)
    for (const session of RoomSession.online.get(server) ?? [])
      if (session.player && session.linesOf(roomId))
        for (const data of wordedFor(session.player, roomId, remark))
          session.send({ cmd: 'push.chat.room', data })
  }

  private player: Player | undefined
  private readonly joined = new Set<string>()
  /** The connections that have logged in at the player's server, this one among them. */
  private all = new Set<RoomSession>()

  constructor(
    /** One service serves all worlds. The login tells in which one the player is. */
    private server: GameServer,
    private readonly line: Line,
  ) {}

  receive(text: string): void {
    const frame = frameIn(text)
    if (frame?.cmd === 'login') return this.login(frame.params as CheckedRoomParams<'login'>)
    if (!frame || !this.player) return this.close()
    const { cmd, params } = frame
    try {
      const result = this.commands[cmd](this.player, params as never)
      this.send({ cmd, result } as RoomFrame)
    } catch (thrown) {
      if (!(thrown instanceof Refusal)) console.error(`chat command ${cmd}:`, thrown)
      this.send({ cmd, error: thrown instanceof Refusal ? thrown.message : UNDELIVERED })
    }
  }

  close(): void {
    this.line.close()
    this.closed()
  }

  /** The line is gone, from whichever end. */
  closed(): void {
    this.all.delete(this)
  }

  private login({ token, uid }: CheckedRoomParams<'login'>) {
    const player = charactersOf(this.server, token).find(one => one.uid === uid)
    if (this.player || !player) return this.close()
    this.player = player
    this.server = player.server
    this.all = RoomSession.online.get(this.server) ?? this.all
    RoomSession.online.set(this.server, this.all)
    this.all.add(this)
    chatterIn(this.server)
    this.send({ cmd: 'login.success' })
  }

  private readonly commands: Commands = {
    'user.init': () => ({}),
    'room.joinMulti': (player, { rooms }) => {
      for (const { id } of rooms) if (linesFor(player, id)) this.joined.add(id)
    },
    'room.leave': (_, { roomId }) => void this.joined.delete(roomId),
    'history.roomsv2': (player, { rooms }) => ({
      rooms: Object.keys(rooms).flatMap(roomId => {
        const lines = this.linesOf(roomId)
        if (!lines) return []
        const msgs = [...lines, ...gossipFor(player, roomId)]
        return { roomId, msgs: msgs.sort((a, b) => a.serverTime - b.serverTime) }
      }),
    }),
    'history.users': player => Object.fromEntries(conversationsOf(player)),
    'chat.room': (player, { roomId, msg }) => {
      const lines = this.linesOf(roomId)
      if (!lines) throw new Refusal(UNDELIVERED)
      checkMayWrite(player)
      checkText(msg)
      keepPause(player, this.server.now())
      const data = keep(lines, {
        roomId,
        msg,
        serverTime: this.server.now(),
        senderInfo: senderInfoOf(player),
      })
      for (const session of this.all)
        if (session.linesOf(roomId)) session.send({ cmd: 'push.chat.room', data })
    },
    'chat.user': (player, { uid, msg }) => {
      const receiver = this.server.playerOf(uid)
      if (!receiver || receiver === player) throw new Refusal(UNDELIVERED)
      checkText(msg)
      keepPause(player, this.server.now())
      const [sent, data] = storePrivate(player, receiver, msg, this.server.now())
      for (const session of this.all)
        if (session.player === receiver) session.send({ cmd: 'push.chat.user', data })
      return sent
    },
    'chat.userDel': (player, { uids }) => {
      conversationsOf(player).delete(uids)
      return { uids: String(uids) }
    },
    'chat.userMarkRead': (player, { uids }) => {
      markRead(player, uids)
      return { uids: String(uids) }
    },
  }

  /** Membership is checked at every use, so an expelled player hears no more even if his client stays in the room. */
  private linesOf(roomId: string) {
    return this.player && this.joined.has(roomId) ? linesFor(this.player, roomId) : undefined
  }

  private send(frame: RoomFrame) {
    this.line.send(JSON.stringify(frame))
  }
}

/** The messages of a room that the player may be in. */
function linesFor(player: Player, roomId: string) {
  if (roomId === worldRoomOf(player.server)) return worldLinesOf(player.server)
  const { alliance } = allianceOf(player)
  return alliance && roomId === roomOf(alliance) ? allianceLinesOf(alliance) : undefined
}

/** Nothing for a text that no client would send. */
function frameIn(text: string): { cmd: RoomCommand; params: unknown } | undefined {
  try {
    const { cmd, params } = JSON.parse(text) as { cmd: RoomCommand; params: unknown }
    return Object.hasOwn(roomCommands, cmd) ? { cmd, params: roomCommands[cmd].parse(params) } : undefined
  } catch {
    return undefined
  }
}
