import { WHOLE_LENGTH } from '../http'

/**
 * Some browsers hand over what came before the line broke as if it were the whole file, and keep it for the next time.
 * So a host that names the length has the last word, and what the browser kept is fetched anew.
 */
export async function fetchWhole<Body extends Blob | ArrayBuffer>(
  url: string,
  request: RequestInit,
  read: (reply: Response) => Promise<Body>,
): Promise<{ reply: Response; body: Body }> {
  for (const cache of ['default', 'reload'] as const) {
    const reply = await fetch(url, { ...request, cache })
    const body = await read(reply)
    const length = body instanceof Blob ? body.size : body.byteLength
    if (length >= Number(reply.headers.get(WHOLE_LENGTH))) return { reply, body }
  }
  throw new Error(`${url} was cut off`)
}
