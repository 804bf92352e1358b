import type { IncomingMessage, ServerResponse } from 'node:http'
import type { Duplex } from 'node:stream'
import { type WebSocket, WebSocketServer } from 'ws'
import { ROOM_CHAT_PATH } from '@/core/const/chat'
import { RoomSession } from './chat/rooms/RoomSession'
import { GameServer } from './core/GameServer'
import type { PlayerKind } from './core/Player'
import { miniGameService } from './miniGame/services'
import { takeStoreNotice } from './offers/payments'
import { Folder } from './web/Folder'
import { isFromOwnPage } from './web/origin'
import { readBody } from './web/readBody'
import { send } from './web/send'
import { worldAt } from './web/serverList'
import { Site } from './web/site'

export { PLAYER_KINDS } from './core/Player'

/** Two game servers, the resource host and folders of files behind one HTTP server. */
export class LocalServer {
  private readonly game: GameServer
  private readonly site: Site
  private readonly folders: [start: string, folder: Folder][]
  private readonly sockets = new WebSocketServer({ noServer: true, maxPayload: 1 << 20 })

  /** `folders` has paths on disk by the start of their addresses: `{ '/': 'dist/client' }`. */
  constructor(usualKind: PlayerKind, folders: Record<string, string> = {}, isDevelopment = false) {
    this.game = new GameServer(usualKind)
    this.game.isDevelopment = isDevelopment
    this.game.addWorld()
    this.site = new Site(this.game)
    this.folders = Object.entries(folders).map(([start, path]) => [start, new Folder(path)])
  }

  /** False when the request asks for nothing that is here. */
  answer(request: IncomingMessage, response: ServerResponse): boolean {
    const { url = '/', headers } = request
    try {
      const isOwnPost = request.method === 'POST' && isFromOwnPage(headers)
      if (isOwnPost && takeStoreNotice(this.game, url)) return Boolean(response.end())
      if (this.answerService(request, response)) return true
      const file = this.site.get(headers.host ?? 'localhost', url) ?? this.fileAt(url)
      if (file) send(request, response, file)
      return file !== undefined
    } catch {
      // An address that can't be decoded.
      response.writeHead(400).end()
      return true
    }
  }

  /** Takes the sockets of the game and of the room chat; other paths belong to whoever else listens. */
  upgrade(request: IncomingMessage, socket: Duplex, head: Buffer): void {
    const isChat = request.url === ROOM_CHAT_PATH
    const world = isChat ? this.game : worldAt(this.game, request.url ?? '')
    if (!world) return
    if (isFromOwnPage(request.headers))
      this.sockets.handleUpgrade(request, socket, head, line => this.play(line, world, isChat))
    else socket.on('error', () => {}).end('HTTP/1.1 403 Forbidden\r\nConnection: close\r\n\r\n')
  }

  close(): void {
    for (const line of this.sockets.clients) line.close()
  }

  /** The services of the mini-game edition change players, so only the game's own page may ask them. */
  private answerService(request: IncomingMessage, response: ServerResponse): boolean {
    if (!isFromOwnPage(request.headers)) return false
    const service = miniGameService(this.game, new URL(request.url ?? '/', `http://${request.headers.host}`))
    if (!service) return false
    readBody(request)
      .then(body => response.writeHead(200, { 'content-type': 'application/json' }).end(service(body)))
      .catch(() => response.destroy())
    return true
  }

  private fileAt(url: string) {
    const path = decodeURIComponent(new URL(url, 'http://local').pathname)
    const [start, folder] = this.folders.find(([start]) => path.startsWith(start)) ?? []
    return folder?.find(path.slice(start!.length) || 'index.html')
  }

  private play(line: WebSocket, world: GameServer, isChat: boolean) {
    const ends = { send: (text: string) => line.send(text), close: () => line.close() }
    const session = isChat ? new RoomSession(world, ends) : world.connect(ends)
    line.on('message', data => session.receive(String(data)))
    // A frame that is too long or no valid text: the socket closes itself. Unheard, the error would end the process.
    line.on('error', () => session.closed())
    line.on('close', () => session.closed())
  }
}
