import { type HostedFile, hostedFile } from '#/content/host'
import type { GameServer } from '../core/GameServer'
import type { HotUpdate } from './HotUpdate'
import { headAt } from './heads'
import { type ServerListSettings, serverList, usualServerList } from './serverList'

/** Where the resource host keeps the files of this game. */
const FOLDER = /^\/varnhold\/online(?=\/)/

/** The HTTP side of the local server: the resource host's files and the server list. */
export class Site {
  serverList: ServerListSettings = usualServerList()
  update: HotUpdate | undefined

  constructor(private readonly game: GameServer) {}

  /** `address` is the host and port under which the client reached this server. */
  get(address: string, url: string): HostedFile | undefined {
    const { pathname, searchParams } = new URL(url, 'http://local')
    if (pathname === '/appServerListServlet')
      return serverList(this.game, address, searchParams, this.serverList)
    const path = decodeURIComponent(pathname).replace(FOLDER, '')
    return this.update?.find(path) ?? headAt(path) ?? hostedFile(path, this.update !== undefined)
  }
}
