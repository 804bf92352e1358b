import type { IncomingMessage } from 'node:http'

const LONGEST = 1 << 16

/** The text that a request brings. Fails when it is too long. */
export async function readBody(request: IncomingMessage): Promise<string> {
  let body = ''
  for await (const piece of request.setEncoding('utf8')) {
    body += piece
    if (body.length > LONGEST) throw new Error('The request is too long')
  }
  return body
}
