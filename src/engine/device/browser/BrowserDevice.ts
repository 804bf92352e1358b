import { type DecodedImage, Device } from '../Device'
import { HttpAnswer, type HttpRequest, WHOLE_LENGTH } from '../http'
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
    const { ok, status, bytes } = updated
      ? new HttpAnswer(200, updated)
      : await fetchWhole(url, { signal: AbortSignal.timeout(PATIENCE) })
    if (!ok) throw new Error(`No picture at ${url} (status ${status})`)
    // A bitmap is decoded off the main thread, in the form that the renderer uploads; an <img> is decoded at upload.
    const source = await createImageBitmap(new Blob([bytes as BlobPart]), { premultiplyAlpha: 'premultiply' })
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
    fetchWhole(url, { method, headers, body, signal: abort.signal })
      .catch(() => new HttpAnswer(0))
      .then(answer)
    return () => abort.abort()
  }
}

/**
 * Some browsers hand over what came before the line broke as if it were the whole file, and keep it for the next time.
 * So a host that names the length has the last word, and what the browser kept is fetched anew.
 */
async function fetchWhole(url: string, request: RequestInit): Promise<HttpAnswer> {
  for (const cache of ['default', 'reload'] as const) {
    const reply = await fetch(url, { ...request, cache })
    const bytes = new Uint8Array(await reply.arrayBuffer())
    if (bytes.length >= Number(reply.headers.get(WHOLE_LENGTH))) return new HttpAnswer(reply.status, bytes)
  }
  throw new Error(`${url} was cut off`)
}
