import type { IncomingMessage } from 'node:http'
import type { Duplex } from 'node:stream'
import { type WebSocket, WebSocketServer } from 'ws'
import type { HostedFile } from '#/content/host'
import { GameServer } from './core/GameServer'
import type { PlayerKind } from './core/Player'
import { Site } from './web/site'

/** The game server and the resource host behind one HTTP server. */
export class LocalServer {
  private readonly game: GameServer
  private readonly site = new Site()
  private readonly sockets = new WebSocketServer({ noServer: true, maxPayload: 1 << 20 })

  constructor(usualKind: PlayerKind) {
    this.game = new GameServer(usualKind)
  }

  /** A file of the resource host or the server list, if the request asks for one. */
  answer(request: IncomingMessage): HostedFile | undefined {
    return this.site.get(request.headers.host ?? 'localhost', request.url ?? '/')
  }

  /** Takes the game's own socket; other paths belong to whoever else listens. */
  upgrade(request: IncomingMessage, socket: Duplex, head: Buffer): void {
    if (request.url === '/websocket')
      this.sockets.handleUpgrade(request, socket, head, line => this.play(line))
  }

  close(): void {
    for (const line of this.sockets.clients) line.close()
  }

  private play(line: WebSocket) {
    const session = this.game.connect({ send: text => line.send(text), close: () => line.close() })
    line.on('message', data => session.receive(String(data)))
    line.on('close', () => session.closed())
  }
}
