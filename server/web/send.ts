import { createHash } from 'node:crypto'
import type { IncomingMessage, ServerResponse } from 'node:http'
import { gzipSync } from 'node:zlib'
import { WHOLE_LENGTH } from '@/engine'

export interface SentFile {
  type: string
  body: string | Uint8Array
  /** Browsers need not ask for it again. */
  isForever?: boolean
}

/** Pictures that the code draws. Clients can decode only pixels, so each is sent as WebP, the smallest kind. */
export const DRAWING = 'image/svg+xml'
/** Twice the drawing's own size. */
const DENSITY = 144
const pixels = new Map<string, Promise<Buffer>>()

const TEXTS = /^(text|application)\//
const SMALL = 1000

/** Answers with a file, packed where that makes it smaller. */
export function send(request: IncomingMessage, response: ServerResponse, file: SentFile): void {
  const { type, body, isForever } = file
  if (type === DRAWING) {
    render(String(body))
      .then(body => send(request, response, { ...file, type: 'image/webp', body }))
      .catch(() => response.writeHead(500).end())
    return
  }
  const accepts = String(request.headers['accept-encoding']).includes('gzip')
  const isPacked = accepts && TEXTS.test(type) && body.length > SMALL
  const etag = isForever ? undefined : `W/"${createHash('sha256').update(body).digest('hex').slice(0, 16)}"`
  if (etag && request.headers['if-none-match'] === etag) return void response.writeHead(304, { etag }).end()
  response.writeHead(200, {
    ...(etag && { etag }),
    'content-type': type,
    [WHOLE_LENGTH]: Buffer.byteLength(body),
    'cache-control': isForever ? 'max-age=31536000, immutable' : 'no-cache',
    ...(isPacked && { 'content-encoding': 'gzip' }),
  })
  response.end(isPacked ? gzipSync(body) : body)
}

function render(svg: string): Promise<Buffer> {
  const known = pixels.get(svg)
  if (known) return known
  const drawn = import('sharp').then(({ default: sharp }) =>
    sharp(Buffer.from(svg), { density: DENSITY }).webp().toBuffer(),
  )
  pixels.set(svg, drawn)
  return drawn
}
