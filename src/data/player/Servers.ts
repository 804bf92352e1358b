import { eachEntry } from '../store'
import { ServerData } from './ServerData'

type Data = Record<string, any>

/** The available servers, and the player's roles on them. */
export class Servers {
  ServerList: ServerData[] = []
  UserServerList: ServerData[] = []

  UpdateServerList(list?: Data[] | null): void {
    if (list) this.ServerList = listOf(list, 'serverList', (server, data) => server.UpdateServerData(data))
  }

  UpdateUserServerList(roles?: { serverList?: Data[] } | null): void {
    if (!roles) return
    this.UserServerList = listOf(roles.serverList, 'userServerList', (role, data) =>
      role.UpdateUserData(data),
    )
  }
}

function listOf(list: Data[] | undefined, place: string, fill: (server: ServerData, data: Data) => void) {
  const servers: ServerData[] = []
  eachEntry(list, place, data => {
    const server = new ServerData()
    fill(server, data)
    servers.push(server)
  })
  return servers
}
