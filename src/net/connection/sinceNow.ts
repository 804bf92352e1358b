import type { Reply } from '../dispatch'

/**
 * Call it when a request is sent; it tells whether to store what the reply says of the player's state:
 *
 *     const isNews = sinceNow(() => itemIn(slot))
 *     NET.send(id, params, reply => reply.data && isNews(reply) && store(reply.data))
 *
 * One line keeps the order of what the server says, so a reply is newer than every push before it, and always news.
 * Only the answer to a repeated request may be older than the login that came between: then what has changed since the
 * request stays. `stored` gives, as plain data, no more than what can change without the player: his own deeds are
 * answered in their order.
 */
export function sinceNow(stored: () => unknown): (reply: Reply<any>) => boolean {
  const before = JSON.stringify(stored())
  return ({ isRepeated }) => !isRepeated || JSON.stringify(stored()) === before
}
