/*
 * Puts an HTTP server on a free local port in front of a `LocalServer` that has the built client
 * at "/". A request goes to `answerFirst`, then to the `LocalServer`, and ends as a 404 if neither
 * takes it. Upgrades go straight to the `LocalServer`.
 */
import { once } from 'node:events'
import { createServer, type IncomingMessage, type ServerResponse } from 'node:http'
import type { AddressInfo } from 'node:net'
import { LocalServer } from '#/server/main'
import { CLIENT } from './built'

interface Site {
  address: string
  end(): void
}

/** Serves the production build from this process. `answerFirst` returns true for what it has answered, or lost. */
export async function serveBuilt(
  player: ConstructorParameters<typeof LocalServer>[0],
  answerFirst: (request: IncomingMessage, response: ServerResponse) => boolean = () => false,
): Promise<Site> {
  const server = new LocalServer(player, { '/': CLIENT })
  const http = createServer((request, response) => {
    if (!answerFirst(request, response) && !server.answer(request, response)) response.writeHead(404).end()
  })
  http.on('upgrade', (...line) => server.upgrade(...line))
  // Port 0 lets the system choose, so the address can be read only once the server listens.
  await once(http.listen(0, '127.0.0.1'), 'listening')
  const end = () => {
    server.close()
    http.close()
    http.closeAllConnections()
  }
  return { address: `http://127.0.0.1:${(http.address() as AddressInfo).port}/`, end }
}
