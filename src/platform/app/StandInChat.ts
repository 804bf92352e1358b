import type { RoomFrame } from '#/protocol/roomChat'
import type { TextSocket } from '@/engine'
import { X } from '@/framework/errors'

/** The host's client of the room-chat service. It owns the connection. */
export interface RoomChatService {
  /** Logs the player in on a new connection. An older one ends without a call of its close handler. */
  init(
    appId: string,
    uid: string,
    serverId: string,
    allianceId: string,
    onFrame: (frame: RoomFrame) => void,
    onClose: () => void,
  ): void
  /** Present while the connection stands. */
  readonly task?: { send(frame: { data: string }): void }
  /** Logs out, without a call of the close handler. */
  close?(): void
}

declare global {
  var chatMgr: RoomChatService | undefined
  /** False while the app is in the background. */
  var IsShow: boolean | undefined
}

/** Plays the host's `chatMgr` against the local server. */
export class StandInChat implements RoomChatService {
  task: RoomChatService['task']
  private socket: TextSocket | undefined

  constructor(
    /** The account with which the player has logged in: a real app or a developer may have named another one. */
    private readonly account: () => string,
    private readonly openSocket: () => TextSocket,
  ) {}

  init(...[, uid, , , onFrame, onClose]: Parameters<RoomChatService['init']>): void {
    this.close()
    const socket = this.openSocket()
    this.socket = socket
    socket.onopen = () =>
      socket.send(JSON.stringify({ cmd: 'login', params: { token: this.account(), uid } }))
    socket.onmessage = ({ data }) => {
      this.task ??= { send: frame => socket.send(frame.data) }
      try {
        onFrame(JSON.parse(data))
      } catch (error) {
        X.error('A chat frame failed:', error)
      }
    }
    socket.onclose = () => {
      this.close()
      onClose()
    }
  }

  close(): void {
    const { socket } = this
    this.socket = this.task = undefined
    if (!socket) return
    socket.onopen = socket.onmessage = socket.onclose = null
    socket.close()
  }
}
