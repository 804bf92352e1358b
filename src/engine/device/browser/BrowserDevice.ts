import { type DecodedImage, Device } from '../Device'
import { HttpAnswer, type HttpRequest } from '../http'
import type { TextSocket } from '../TextSocket'
import { PageStorage } from './PageStorage'

export class BrowserDevice extends Device {
  readonly storage = new PageStorage()

  constructor() {
    super()
    document.addEventListener('visibilitychange', () => this.emit(document.hidden ? 'hide' : 'show'))
  }

  openSocket(url: string): TextSocket {
    // The page's own sockets have all that ours need; only the types of their events are wider.
    return new WebSocket(url) as unknown as TextSocket
  }

  async loadImage(url: string): Promise<DecodedImage> {
    const image = new Image()
    // Without it the renderer may not read pictures of another host.
    image.crossOrigin = 'anonymous'
    image.src = url
    await image.decode()
    return { source: image, width: image.naturalWidth, height: image.naturalHeight }
  }

  vibrate(milliseconds: number) {
    navigator.vibrate?.(milliseconds)
  }

  quit() {
    window.close()
  }

  restart() {
    location.reload()
  }

  protected transmit(request: HttpRequest, answer: (answer: HttpAnswer) => void) {
    const abort = new AbortController()
    const { url, method = 'GET', headers, body } = request
    fetch(url, { method, headers, body, signal: abort.signal })
      .then(async reply => new HttpAnswer(reply.status, new Uint8Array(await reply.arrayBuffer())))
      .catch(() => new HttpAnswer(0))
      .then(answer)
    return () => abort.abort()
  }
}
