/*
 * Turns the lists of servers and of the player's roles into `ServerData`, replacing the whole list
 * at each update. A role finds its address through `ServerList`, by id, when its `Url` is read.
 */
import type { Character } from '#/protocol/account'
import { recordsOf } from '../store'
import { ServerData, type ServerRecord } from './ServerData'

/** The available servers, and the player's roles on them. */
export class Servers {
  ServerList: ServerData[] = []
  UserServerList: ServerData[] = []

  UpdateServerList(list?: ServerRecord[] | null): void {
    // Without a list the servers already known stay.
    if (!list) return
    this.ServerList = recordsOf(list, 'serverList', data => {
      const server = new ServerData()
      server.UpdateServerData(data)
      return server
    })
  }

  UpdateUserServerList(roles?: { serverList?: Character[] } | null): void {
    if (!roles) return
    this.UserServerList = recordsOf(roles.serverList, 'userServerList', data => {
      const role = new ServerData()
      role.UpdateUserData(data)
      return role
    })
  }
}
