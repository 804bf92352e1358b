import { createHash } from 'node:crypto'
import type { IncomingMessage, ServerResponse } from 'node:http'
import { gzipSync } from 'node:zlib'

export interface SentFile {
  type: string
  body: string | Uint8Array
  /** Browsers need not ask for it again. */
  isForever?: boolean
}

const TEXTS = /^(text|application)\//
const SMALL = 1000

/** Answers with a file, packed where that makes it smaller. */
export function send(request: IncomingMessage, response: ServerResponse, file: SentFile): void {
  const { type, body, isForever } = file
  const accepts = String(request.headers['accept-encoding']).includes('gzip')
  const isPacked = accepts && TEXTS.test(type) && body.length > SMALL
  const etag = isForever ? undefined : `W/"${createHash('sha256').update(body).digest('hex').slice(0, 16)}"`
  if (etag && request.headers['if-none-match'] === etag) return void response.writeHead(304, { etag }).end()
  response.writeHead(200, {
    ...(etag && { etag }),
    'content-type': type,
    'cache-control': isForever ? 'max-age=31536000, immutable' : 'no-cache',
    ...(isPacked && { 'content-encoding': 'gzip' }),
  })
  response.end(isPacked ? gzipSync(body) : body)
}
