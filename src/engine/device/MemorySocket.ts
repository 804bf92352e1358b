import { setTimer } from '../host/timers'
import { SocketState, type TextSocket } from './TextSocket'

/**
 * One end of a connection inside the process. Everything arrives by timers, in the order in which it was sent, so
 * that a test's clock drives the network as well.
 */
export class MemorySocket implements TextSocket {
  readyState = SocketState.Connecting
  onopen: TextSocket['onopen'] = null
  onmessage: TextSocket['onmessage'] = null
  onerror: TextSocket['onerror'] = null
  onclose: TextSocket['onclose'] = null
  private other!: MemorySocket

  /** Two ends that open on a later turn. */
  static pair(): [MemorySocket, MemorySocket] {
    const ends: [MemorySocket, MemorySocket] = [new MemorySocket(), new MemorySocket()]
    ends[0].other = ends[1]
    ends[1].other = ends[0]
    for (const end of ends) setTimer(() => end.open())
    return ends
  }

  /** An end that nobody answers: an error, then the close. */
  static refused(): MemorySocket {
    const end = new MemorySocket()
    end.other = end
    setTimer(() => {
      if (end.readyState === SocketState.Connecting) end.onerror?.()
      end.end()
    })
    return end
  }

  send(text: string) {
    if (this.readyState === SocketState.Connecting) throw new Error('The socket is not open yet')
    if (this.readyState !== SocketState.Open) return
    setTimer(() => {
      if (this.other.readyState === SocketState.Open) this.other.onmessage?.({ data: text })
    })
  }

  close() {
    if (this.readyState >= SocketState.Closing) return
    this.readyState = SocketState.Closing
    setTimer(() => {
      this.end()
      this.other.end()
    })
  }

  private open() {
    if (this.readyState !== SocketState.Connecting) return
    this.readyState = SocketState.Open
    this.onopen?.()
  }

  private end() {
    if (this.readyState === SocketState.Closed) return
    this.readyState = SocketState.Closed
    this.onclose?.()
  }
}
