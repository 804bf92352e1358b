import { setTimer } from '../host/timers'
import { type DecodedImage, Device } from './Device'
import { HttpAnswer, type HttpRequest } from './http'
import { MemorySocket } from './MemorySocket'
import { outside } from './outside'
import type { TextSocket } from './TextSocket'
import { MemoryStorage } from './TextStorage'

type Served = HttpAnswer | undefined | null

/**
 * A device without a screen, for tests and tools. Its network ends in this process: `serve` and `accept` are the
 * other side. Emits 'vibrate', 'quit' and 'restart' for whoever wants to know.
 */
export class HeadlessDevice extends Device {
  readonly storage = new MemoryStorage()

  /** Answers the requests; undefined is an unreachable address, and null an answer that never comes. */
  serve: (request: HttpRequest) => Served | Promise<Served> = () => undefined

  /** Gets the server's end of each new connection; without it, connections are refused. */
  accept: ((socket: TextSocket, url: string) => void) | null = null

  openSocket(url: string): TextSocket {
    if (!this.accept) return MemorySocket.refused()
    const [client, server] = MemorySocket.pair()
    this.accept(server, url)
    return client
  }

  loadImage(url: string) {
    return new Promise<DecodedImage>((resolve, reject) => {
      this.request({ url }, answer => {
        if (answer.ok) resolve({ source: {}, ...sizeOf(answer.bytes) })
        else reject(new Error(`No picture at ${url}`))
      })
    })
  }

  vibrate(milliseconds: number) {
    this.emit('vibrate', milliseconds)
  }

  quit() {
    this.emit('quit')
  }

  leave() {
    this.quit()
  }

  restart() {
    this.emit('restart')
  }

  protected transmit(request: HttpRequest, answer: (answer: HttpAnswer) => void) {
    const deliver = (served: Served) => {
      if (served !== null) setTimer(() => answer(served ?? new HttpAnswer(0)))
    }
    setTimer(() => {
      const served = this.serve(request)
      if (served instanceof Promise) outside(served.then(deliver, () => deliver(undefined)))
      else deliver(served)
    })
    return () => {}
  }
}

/** The size that a PNG file names in its head; other files count as empty pictures. */
function sizeOf(file: Uint8Array) {
  const isPng = file.length >= 24 && file[1] === 0x50 && file[2] === 0x4e && file[3] === 0x47
  if (!isPng) return { width: 0, height: 0 }
  const head = new DataView(file.buffer, file.byteOffset)
  return { width: head.getUint32(16), height: head.getUint32(20) }
}
