import { type DecodedImage, Device } from '../Device'
import { HttpAnswer, type HttpRequest } from '../http'
import type { TextSocket } from '../TextSocket'
import { fetchWhole } from './fetchWhole'
import { PageStorage } from './PageStorage'
import { leavePage } from './stepsBack'

/** Milliseconds for a picture. After that the load fails, and its caller tries again. */
const PATIENCE = 30_000
/** Milliseconds in which the browser begins to leave the page, if there is another one to go to. */
const LEAVING = 1000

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
    const picture = updated ? new Blob([updated as BlobPart]) : await fetchPicture(url)
    // A bitmap is decoded off the main thread, in the form that the renderer uploads; an <img> is decoded at upload.
    const source = await createImageBitmap(picture, { premultiplyAlpha: 'premultiply' })
    return { source, width: source.width, height: source.height }
  }

  vibrate(milliseconds: number) {
    navigator.vibrate?.(milliseconds)
  }

  quit() {
    window.close()
  }

  leave() {
    this.quit()
    leavePage()
    const restart = setTimeout(() => this.restart(), LEAVING)
    // The other page may take long to come.
    window.addEventListener('beforeunload', () => clearTimeout(restart), { once: true })
  }

  restart() {
    this.storage.prepareReload()
    location.reload()
  }

  protected transmit(request: HttpRequest, answer: (answer: HttpAnswer) => void) {
    const abort = new AbortController()
    const { url, method = 'GET', headers, body } = request
    fetchWhole(url, { method, headers, body, signal: abort.signal }, reply => reply.arrayBuffer())
      .then(({ reply, body }) => new HttpAnswer(reply.status, new Uint8Array(body)))
      .catch(() => new HttpAnswer(0))
      .then(answer)
    return () => abort.abort()
  }
}

/** As a blob: the bytes never come to the main thread. */
async function fetchPicture(url: string): Promise<Blob> {
  const request = { signal: AbortSignal.timeout(PATIENCE) }
  const { reply, body } = await fetchWhole(url, request, reply => reply.blob())
  if (!reply.ok) throw new Error(`No picture at ${url} (status ${reply.status})`)
  return body
}
