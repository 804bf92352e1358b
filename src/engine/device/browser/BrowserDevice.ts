import { type DecodedImage, Device } from '../Device'
import { HttpAnswer, type HttpRequest } from '../http'
import type { TextSocket } from '../TextSocket'
import { PageStorage } from './PageStorage'

/** Milliseconds for a picture. After that the load fails, and its caller tries again. */
const PATIENCE = 30_000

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
    const updated = this.updatedFile(url)
    const reply = updated
      ? new Response(updated as BodyInit)
      : await fetch(url, { signal: AbortSignal.timeout(PATIENCE) })
    if (!reply.ok) throw new Error(`No picture at ${url} (status ${reply.status})`)
    // A bitmap is decoded off the main thread, in the form that the renderer uploads; an <img> is decoded at upload.
    const source = await createImageBitmap(await reply.blob(), { premultiplyAlpha: 'premultiply' })
    return { source, width: source.width, height: source.height }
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
