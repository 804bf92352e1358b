import type { IncomingHttpHeaders } from 'node:http'

/** Phones in the same network call this machine by its number. */
const OWN_ADDRESS = /^(localhost|\d+(\.\d+){3}|\[::1\])(:\d+)?$/i

/**
 * Whether a request comes from the game's own page, or from a program on this machine. A login is only an account's
 * name, so no other web page may reach the server: neither directly (`Origin`) nor by a name of its own that it has
 * pointed at this machine (`Host`).
 */
export function isFromOwnPage({ host = '', origin }: IncomingHttpHeaders): boolean {
  return OWN_ADDRESS.test(host) && (origin === undefined || origin === `http://${host}`)
}
