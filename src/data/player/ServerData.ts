import type { Character } from '#/protocol/account'
import type { Id } from '#/protocol/core'
import { DATA } from '../clock'
import { PlayerInfo } from '../profile'

/** A game server, as the hosts' list of all servers describes it. */
export interface ServerRecord {
  id: Id
  url: string
  rate?: number
  /** "cn,jp" */
  countrys?: string
}

/** A game server, or a role that the player has on one. */
export class ServerData {
  Id?: number
  /** Recommended above 0, and first where it is highest. */
  Rate?: number
  Country = ''
  /** The role's player; 0 for a server. */
  Uid = 0
  Level = 1
  /** 1 marks a role of a union. */
  IsUnion = 0
  readonly PlayerInfo = new PlayerInfo()
  private address = ''
  private name = ''

  UpdateServerData({ id, rate, url, countrys = '' }: ServerRecord): void {
    Object.assign(this, { Id: Number(id), Rate: rate, address: url, Country: countrys })
  }

  UpdateUserData({ serverId, uid, userName, level = 1, isUnion = 0 }: Character): void {
    Object.assign(this, {
      Id: Number(serverId),
      Uid: Number(uid),
      name: userName,
      Level: level,
      IsUnion: isUnion,
    })
  }

  /** A role's address is that of its server. */
  get Url(): string {
    this.address ||= DATA.UserData.ServerList.find(({ Id }) => Id === this.Id)?.address ?? ''
    return this.address
  }

  get serverNickName(): string {
    return this.name || this.UserName
  }

  /** The player's present name, whichever role this is. */
  get UserName(): string {
    return DATA.UserData.Name
  }
}
