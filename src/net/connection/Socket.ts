import { device, SocketState, type TextSocket } from '@/engine'
import { X } from '@/framework/errors'

interface SocketOwner {
  onConnect(): void
  onMessage(text: string): void
  onClose(): void
  onError(): void
}

/** One socket connection to the game server, from open to close. */
export class Socket {
  private readonly socket: TextSocket

  /** An address without a protocol defaults to `wss://`. */
  constructor(address: string, owner: SocketOwner) {
    this.socket = device().openSocket(/^wss?:\/\//.test(address) ? address : `wss://${address}`)
    this.socket.onopen = () => owner.onConnect()
    this.socket.onmessage = ({ data }) => {
      try {
        owner.onMessage(data)
      } catch (error) {
        X.error('(Socket) message failed:', error)
      }
    }
    this.socket.onclose = () => owner.onClose()
    this.socket.onerror = () => owner.onError()
  }

  get isOpen(): boolean {
    return this.socket.readyState === SocketState.Open
  }

  send(text: string): void {
    this.socket.send(text)
  }

  /** Closes the socket, even while it is opening. The owner gets no further events. */
  disponse(): void {
    const { socket } = this
    socket.onopen = socket.onmessage = socket.onclose = socket.onerror = null
    socket.close()
  }
}
